/** The player himself: who he is, how he looks, who fights for him; and his settings. */

import {
  BEYOND,
  CloseButton,
  Dim,
  Dot,
  GoldButton,
  Heading,
  JadeButton,
  PlayerHead,
  Row,
  Switch,
  TeamHero,
  Text,
  Tick,
  TitlePlaque,
  Window,
} from '#pieces';

/**
 * Shows the player's head, names and numbers at the left, his figure at the right, his team below,
 * and buttons along the foot. The settings are no window of their own: they wait hidden in the
 * same view, as a shade and a box. Both must be shown and hidden together.
 */
const WIDTH = 690;
const HEIGHT = 830;

/**
 * The name becomes the var through which the value is filled, while the label is fixed. The two
 * are joined by a fragment, not a box, so x and y count from the view itself.
 */
const Line = ({ name, text, y }: { name: string; text: string; y: number }) => (
  <>
    <Text text={text} x={40} y={y} fontSize={24} color="#7a5140" />
    <Text var={name} x={106} y={y} fontSize={24} bold />
  </>
);

/**
 * The shade and the settings come last so that they cover everything before them, the close button
 * included; anything added after them would show through. The shade reaches past the view by
 * BEYOND on all four sides. The rows of the settings are 76 apart: 74, 150 and 226, with each tick
 * 11 lower than its row. The last row ends at 292, above the next text at 308, so a fourth would
 * need the rest moved down. The steps of the space at the top are uneven, so a value must be
 * looked up by its index, not reckoned from it.
 */
export default (
  <view width={WIDTH} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={WIDTH} height={HEIGHT} title="个人信息" />

    <PlayerHead var="imgIcon" size={120} x={48} y={82} mouseEnabled />
    <Dot var="imgTipHead" x={156} y={62} />
    <Text var="labName" x={204} y={78} height={48} valign="middle" fontSize={34} bold />
    <hBox x={204} y={128} height={46} space={14} align="middle">
      <image var="imgVip" height={32} />
      <TitlePlaque var="imgTitle" scale={0.7} />
    </hBox>
    <JadeButton var="btnRename" label="改名" x={202} y={182} width={130} height={64} />

    <Line name="labID" text="编号" y={258} />
    <scaleButton var="btnCopy" x={364} y={238} width={76} height={72}>
      <Text
        text="复制"
        width={80}
        height={72}
        align="center"
        valign="middle"
        color="#1c7a6c"
        bold
      />
    </scaleButton>
    <Line name="labSrv" text="区服" y={302} />
    <Line name="labGuild" text="公会" y={346} />
    <Line name="labLev" text="等级" y={390} />

    <image skin="ui/baseImg/well.png" x={446} y={82} width={210} height={346} />
    <box var="boxModel" x={551} y={400} />
    <JadeButton var="btnChange" label="换装" x={466} y={440} width={170} height={66} />

    <Heading text="我的阵容" x={30} y={520} width={WIDTH - 60} noteVar="labCP" />
    <list
      var="listCard"
      x={35}
      y={566}
      width={620}
      height={120}
      repeatY={1}
      spaceX={35}
      hScrollBarSkin=""
    >
      <TeamHero runtime="render.runtime.runtime.Itemteam" />
    </list>

    <GoldButton var="btnUp" label="升级" x={340} y={182} width={96} height={64} />
    <JadeButton var="btnCode" label="激活码" x={120} y={710} width={210} height={76} />
    <JadeButton var="btnshezhi" label="设置" x={360} y={710} width={210} height={76} />
    <CloseButton right={-24} y={4} width={72} height={72} />

    <Dim
      var="szzhezhao"
      left={BEYOND}
      right={BEYOND}
      top={BEYOND}
      bottom={BEYOND}
      visible={false}
    />
    <box var="boxshezhi" x={75} y={170} width={540} height={560} visible={false} mouseEnabled>
      <Window width={540} height={560} title="设置" />
      {[
        { name: 'checkMusic', text: '音乐' },
        { name: 'checkEffect', text: '音效' },
        { name: 'HideVip', text: '不让别人看到我的贵宾等级' },
      ].map(({ name, text }, at) => (
        <>
          <Row var={`${name}Row`} x={30} y={74 + at * 76} width={480} height={66} />
          <Tick var={name} label={text} x={50} y={85 + at * 76} width={440} labelSize={26} />
        </>
      ))}
      <Text text="屏幕上方留空" x={50} y={308} fontSize={26} />
      <box y={350} width={540} height={56} mouseThrough>
        <Switch
          var="tabTop"
          width={480}
          words={['0', '30', '60', '80', '100', '120'].map((text) => ({ text }))}
        />
      </box>
      <GoldButton var="btnSet" label="切换账号" centerX={0} y={428} width={260} height={80} />
      <scaleButton var="btnLicences" centerX={0} y={508} width={180} height={44}>
        <Text
          text="素材与许可"
          width={180}
          height={44}
          align="center"
          valign="middle"
          fontSize={22}
          color="#1c7a6c"
        />
      </scaleButton>
    </box>
  </view>
);
