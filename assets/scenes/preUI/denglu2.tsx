/**
 * The login screen. It looks like the end of the loading view, so that the player notices only what
 * is new: the server on which he will play. Over it open the list of servers, notices, and for
 * which ages the game is made.
 */

import {
  Backdrop,
  bob,
  ClearOfHost,
  Dark,
  Dim,
  Divider,
  EnterButton,
  fullScreen,
  GoldButton,
  GoldText,
  PALE,
  PaleText,
  Publication,
  RichText,
  Text,
  Tick,
  Well,
  Window,
} from '#pieces';

/** A round button in the corner with its name below. */
const Corner = ({
  name,
  skin,
  text,
  x,
}: Record<'name' | 'skin' | 'text', string> & { x: number }) => (
  <box width={84} height={112} right={x} top={0}>
    <scaleButton var={name} skin={skin} centerX={0} />
    <PaleText text={text} fontSize={22} width={84} align="center" y={80} />
  </box>
);

/** A kind of servers; the chosen one is lit. */
const Section = ({ name, text, y }: { name: string; text: string; y: number }) => (
  <button
    var={name}
    skin="ui/denglu/btn_section.png"
    label={text}
    labelSize={24}
    labelBold
    labelColors="#fff5e3,#fff5e3,#5c3b38"
    x={34}
    y={y}
    width={168}
    height={72}
  />
);

/** What the lamps beside the servers mean. */
const Lamp = ({ at, text }: { at: number; text: string }) => (
  <hBox space={4} align="middle">
    <image skin={`ui/denglu/img_state${at}.png`} />
    <Text text={text} fontSize={22} />
  </hBox>
);

/**
 * Siblings are drawn in order, so the list of servers, the notices and the age window come last
 * and cover the login screen. Each has its own Dim just before it, and both start hidden; a window
 * shown without its Dim leaves the screen behind it bright. The box around `boxSelector` stays
 * visible all the time, so it needs `mouseThrough`, or its empty 750 x 780 would catch clicks
 * meant for what lies below. `boxSelector` has its anchor in the middle: x 375 less half of 690
 * puts its left edge at 30. The notice tabs step by 146, 138 plus a gap of 8.
 */
export default (
  <view {...fullScreen}>
    <box var="imgAdptBg" left={0} right={0} top={0} bottom={0} />
    <Backdrop var="imgBg" skin="ui/bgs/dl_di3.jpg" focus={0.72} />
    <box centerX={0} centerY={0}>
      <script runtime="render.runtime.runtime.EffBox" _effID="11027" />
    </box>
    <image skin="ui/common/load_shade.png" left={0} right={0} bottom={0} height={600} />
    <image var="GameLogo" skin="ui/bgs/logo.webp" centerX={0} top={70} visible={false} />

    <image var="imgAgeTips" skin="ui/denglu/img_year12.png" left={16} top={16} visible={false} />
    <box right={12} top={16} width={190} height={112}>
      <ClearOfHost y={64} />
      <Corner name="btnNotice" skin="ui/denglu/btn_notice.png" text="公告" x={96} />
      <Corner name="btnLogOut" skin="ui/denglu/btn_logout.png" text="换账号" x={0} />
    </box>

    <box width={750} height={513} centerX={0} bottom={0}>
      <box var="boxServer" width={520} height={76} centerX={0} y={6}>
        <image skin="ui/denglu/img_server.png" width={520} height={76} />
        <image var="imgNew" skin="ui/denglu/img_state1.png" x={24} y={20} />
        <PaleText var="labstate" x={64} height={72} valign="middle" fontSize={22} />
        <GoldText
          var="labName"
          x={120}
          width={260}
          height={72}
          align="center"
          valign="middle"
          fontSize={28}
        />
        <PaleText
          var="labSelectOthers"
          text="点击换服"
          right={28}
          height={72}
          valign="middle"
          fontSize={22}
          color="#b7f718"
          mouseEnabled
        />
      </box>

      <image
        var="btnEnterBg"
        skin="ui/common/load_light.png"
        width={560}
        height={200}
        centerX={0}
        y={58}
      />
      <EnterButton var="btnEnterGame" label="进入游戏" y={112} />
      <hBox var="boxAgreement" centerX={0} y={214} space={10} align="middle" visible={false}>
        <Tick var="cAgree" />
        <html var="labAgreement" fontSize={22} />
      </hBox>
      <image var="imgHealthTip" skin="ui/common/load_health.png" centerX={0} y={268} />

      <Publication />
      <hBox centerX={0} bottom={14} space={30}>
        <PaleText var="labQQ" fontSize={22} color={PALE} />
        <PaleText var="labIcp" fontSize={22} color={PALE} visible={false} />
      </hBox>
      <box var="boxSrvID" width={340} height={60} centerX={0} y={-66} visible={false}>
        <Dark width={340} height={60} />
        <textInput
          var="inputSrvID"
          prompt="在此输入oldzone id"
          restrict="0-9"
          type="number"
          maxChars={9}
          width={340}
          height={58}
          align="center"
          color="#ffe59e"
        />
      </box>
    </box>

    <Dim var="imgCloseSelector" visible={false} />
    <box width={750} height={780} centerX={0} centerY={0} mouseThrough>
      <box var="boxSelector" x={375} width={690} height={780} anchorX={0.5} visible={false}>
        <Window width={690} height={780} title="选择服务器" />
        <Section name="btnCurrent" text="最近" y={104} />
        <Section name="btnRec" text="推荐" y={186} />
        <Divider x={34} y={272} width={168} />
        <list
          var="listSrvSecs"
          runtime="logic.render.runtime.SrvSecList"
          x={34}
          y={294}
          width={168}
          height={380}
          spaceY={10}
        >
          <box runtime="logic.render.runtime.SrvSecItem" width={168} height={72}>
            <button
              name="btnSec"
              skin="ui/denglu/btn_section.png"
              labelSize={24}
              labelBold
              labelColors="#fff5e3,#fff5e3,#5c3b38"
              width={168}
              height={72}
            />
          </box>
        </list>

        <Well x={222} y={104} width={434} height={570} />
        <list var="listSrvs" x={232} y={114} width={414} height={550} repeatX={1}>
          <box runtime="logic.render.runtime.SrvItem" width={414} height={70}>
            <button
              name="btnName"
              skin="ui/denglu/btn_server.png"
              labelSize={24}
              labelColors="#5c3b38"
              labelPadding="0,60,4,60"
              width={414}
              height={64}
            />
            <image name="imgState" x={16} y={13} />
            <box name="boxArrow" x={342} width={72} height={64} mouseEnabled>
              <image
                name="imgArrow"
                skin="ui/baseImg/arrow.png"
                x={38}
                y={31}
                anchorX={0.5}
                anchorY={0.5}
              />
            </box>
          </box>
        </list>
        <Text
          var="labNoServer"
          text="暂无服务器"
          x={232}
          y={370}
          width={414}
          align="center"
          color="#8a6a50"
          visible={false}
        />
        <box var="imgRole" width={414} height={60} visible={false}>
          <Dark x={8} width={398} height={56} />
          <image name="imgPort" skin="ui/denglu/img_role0.png" x={20} y={4} />
          <PaleText name="labRoleName" x={82} height={54} valign="middle" />
        </box>
        <hBox centerX={0} y={696} space={26}>
          <Lamp at={1} text="流畅" />
          <Lamp at={3} text="拥挤" />
          <Lamp at={2} text="繁忙" />
          <Lamp at={4} text="维护" />
        </hBox>
      </box>
    </box>

    <Dim var="imgCloseNotice" visible={false} />
    <box var="boxNotice" width={660} height={760} centerX={0} centerY={0} visible={false}>
      <Window width={660} height={760} title="公告" titleVar="labNoticeTitle" />
      <tab var="tabNotice" x={40} y={92} width={580} height={58} space={8}>
        {['更新', '开服', '合服', '特别提示'].map((label, at) => (
          <button
            name={`item${at}`}
            x={at * 146}
            skin="ui/denglu/tab_notice.png"
            label={label}
            labelSize={22}
            labelBold
            labelColors="#fff5e3,#fff5e3,#5c3b38"
            width={138}
            height={58}
          />
        ))}
      </tab>
      <Well var="imgNotice" x={34} y={150} width={592} height={472} />
      <panel var="pNotice" x={54} y={168} width={552} height={436}>
        <RichText var="labNotice" width={552} wordWrap leading={12} />
      </panel>
      <image
        var="imgNoticeArrow"
        skin="ui/baseImg/arrow_down.png"
        x={306}
        y={576}
        visible={false}
        ani1={bob(576, 5)}
      />
      <GoldButton var="btnConfirmNotice" label="确定" centerX={0} y={646} />
    </box>

    <Dim var="imgCloseAge" visible={false} />
    <box var="boxAgeTip" width={620} height={420} centerX={0} centerY={0} visible={false}>
      <Window width={620} height={420} title="适龄提示" />
      <panel var="pAge" x={48} y={110} width={524} height={270}>
        <RichText var="labAgeTip" width={524} wordWrap leading={12} />
      </panel>
    </box>
  </view>
);
