/** The chat: a drawer over whatever is open, with the channels at its left. */

import {
  BrushText,
  ClearOfHost,
  CloseButton,
  Dot,
  GoldButton,
  JadeButton,
  PaleText,
  PlayerHead,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * The first string has the form of the runtime attributes used further down, and the second names
 * the element it builds on, here a tab. The tab finds nine children, item0 to item8, numbered by
 * their place in channels, so inserting a channel in the middle shifts the number of each one
 * after it.
 */
const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');
const PressBox = tagFor('customUI.PressBox', 'box');

/**
 * The message panel and the row of private contacts take their widths from this, but the list
 * inside boxPM has 518 written out: 646 - 108 - 20. Change both together.
 */
const WIDTH = 646;
/**
 * Whatever stands right of the channels starts from this width. The tongue behind the chosen
 * channel is 6 wider, so it reaches out of the column towards the messages.
 */
const COLUMN = 108;
/**
 * The tabs and the tongue start here, so the tongue lies on the first channel until it is moved.
 * boxPM and pMsg both start 4 lower, at 96, which means that the contacts take up the first 112 of
 * the panel's room when both are shown.
 */
const HEAD = 92;
/**
 * Height of the bar for writing. The column's picture stops at it, the panel ends 6 above it and
 * the notice of new messages floats 14 above it, so a taller bar pushes all three up.
 */
const FOOT = 112;
/**
 * Distance from one channel to the next; each is 76 high, which leaves 32 between them. Nine
 * channels need 9 * 108 = 972 and end at 1064. At a height of 1334 the bar begins at 1222, so an
 * eleventh, from 1172 to 1248, would run into it.
 */
const STEP = 108;

/** The seventh is for guild wars. */
const channels = ['综合', '系统', '世界', '跨服', '私聊', '公会', '同城', '公会战', '拍卖'];
/** Three characters keep clear of the mark on the chosen one. */
const sizeOf = (text: string) => (text.length > 2 ? 25 : 28);

/**
 * Later elements cover earlier ones: the tongue comes before the tabs so that their labels stay
 * readable on it. Each channel holds its text twice in the same place, the second in red and
 * hidden until chosen. In the bar, imgBan spans 20 to 630, the same stretch as field and send
 * button together, so it takes the place of both when shown.
 */
export default (
  <view width={WIDTH} height={1334} left={0} top={0} bottom={0} mouseEnabled>
    <image skin="ui/talk/drawer.png" width={WIDTH} top={-130} bottom={-5} mouseEnabled />
    <image skin="ui/talk/column.png" left={-60} width={COLUMN + 60} top={-130} bottom={FOOT} />

    <image var="imgsel" skin="ui/talk/tongue.png" width={COLUMN + 6} height={76} y={HEAD} />
    <RTNav var="tabType" y={HEAD} width={COLUMN} height={STEP * channels.length}>
      {channels.map((text, at) => (
        <PressBox name={`item${at}`} y={at * STEP} width={COLUMN} height={76}>
          <label
            text={text}
            fontSize={sizeOf(text)}
            bold
            color="#c4bcd4"
            width={COLUMN}
            height={76}
            align="center"
            valign="middle"
          />
          <label
            name="select"
            text={text}
            fontSize={sizeOf(text)}
            bold
            color="#8a1f2c"
            width={COLUMN}
            height={76}
            align="center"
            valign="middle"
            visible={false}
          />
          <Dot name="tip" x={78} y={4} />
        </PressBox>
      ))}
    </RTNav>

    <BrushText text="聊天" x={COLUMN + 24} y={18} fontSize={52} color="#ffe59e" />
    <JadeButton var="btnFriend" label="好友" x={398} y={14} width={130} height={66}>
      <ClearOfHost x={-80} />
    </JadeButton>
    <CloseButton x={552} y={8} width={78} height={78}>
      <ClearOfHost x={-80} />
    </CloseButton>

    <box var="boxPM" x={COLUMN + 12} y={HEAD + 4} width={WIDTH - COLUMN - 20} height={112}>
      <list var="listPMTargets" width={518} height={112} repeatY={1} spaceX={16}>
        <box runtime="render.chat.RTCellCPM" width={84} height={112}>
          <PlayerHead name="person" size={68} x={8} y={8} mouseEnabled={false} />
          <image
            name="selectBox"
            skin="ui/baseImg/chosen.png"
            x={-5}
            y={-5}
            width={94}
            height={94}
          />
          <PaleText name="name" x={-8} y={84} width={100} align="center" />
          <Dot name="tip" x={62} y={-2} />
        </box>
      </list>
      <PaleText
        var="labNoPM"
        text="点好友的头像，就能私聊"
        width={518}
        height={100}
        align="center"
        valign="middle"
        fontSize={24}
      />
    </box>

    <panel
      var="pMsg"
      x={COLUMN + 8}
      top={HEAD + 4}
      bottom={FOOT + 6}
      width={WIDTH - COLUMN - 14}
      vScrollBarSkin=""
    >
      <box var="boxMsg" width={WIDTH - COLUMN - 14} mouseThrough />
    </panel>
    <box var="boxQuiet" x={COLUMN + 40} centerY={-40} width={462} height={310} visible={false}>
      <image skin="ui/nothing/talk.png" width={462} height={258} />
      <PaleText
        text="这里还很安静"
        y={270}
        width={462}
        align="center"
        fontSize={26}
        color="#c4bcd4"
      />
    </box>
    <box var="imgnewmsg" x={290} bottom={FOOT + 14} width={210} height={56}>
      <image skin="ui/baseImg/time.png" width={210} height={56} />
      <PaleText
        var="labnewmsg"
        width={210}
        height={56}
        align="center"
        valign="middle"
        fontSize={24}
        mouseEnabled
      />
    </box>

    <box var="boxSend" width={WIDTH} height={FOOT} bottom={0}>
      <image skin="ui/talk/column.png" left={-60} width={WIDTH + 56} height={FOOT + 5} />
      <image var="imgField" skin="ui/talk/field.png" x={20} y={22} height={68} />
      <textInput
        var="inputWords"
        x={46}
        y={26}
        width={394}
        height={60}
        fontSize={27}
        color="#fff5e3"
        promptColor="#a79bc4"
        prompt="说点什么…"
      />
      <GoldButton var="btnSend" label="发送" x={478} y={21} width={152} height={70} />
      <PaleText
        var="imgBan"
        x={20}
        y={22}
        width={610}
        height={68}
        align="center"
        valign="middle"
        fontSize={24}
        visible={false}
      />
    </box>
  </view>
);
