/** Another player: who he is, who fights for him, and what one can do with him. */

import {
  CloseButton,
  Divider,
  GoldButton,
  GoldText,
  JadeButton,
  LordSkills,
  PaleText,
  PlayerHead,
  TeamHero,
  Text,
  Window,
} from '#pieces';

/**
 * Builds the card of another player from top to bottom: head and name on a banner, the ID with a
 * copy button, his team, his lord's skills, and the row of actions. Widths of the banner, the
 * dividers and the boxes are derived from WIDTH, while the positions are fixed numbers, so a new
 * width needs both looked at.
 */
const WIDTH = 690;

/**
 * Name and badge, level and guild each share an hBox, so what follows moves along with the length
 * of the text before it. In boxOper, btnAdd and btnPriChat have the same place and size, so if
 * both are visible the later one covers the first. The slots run 0 to 196, 210 to 406 and 420 to
 * 646, which is exactly WIDTH - 44, with gaps of 14.
 */
export default (
  <view width={WIDTH} height={706} centerX={0} centerY={0}>
    <Window width={WIDTH} height={706} />
    <image skin="ui/baseImg/banner.png" x={12} y={12} width={WIDTH - 24} height={172} />
    <PlayerHead var="imgHead" size={112} x={40} y={42} mouseEnabled={false} />
    <hBox x={188} y={36} height={46} space={14} align="middle">
      <GoldText var="labName" fontSize={34} />
      <image var="imgVip" height={34} />
    </hBox>
    <hBox x={188} y={88} height={34} space={20} align="middle">
      <PaleText var="labLev" fontSize={26} />
      <hBox height={34} space={8} align="middle">
        <PaleText text="公会" fontSize={26} />
        <PaleText var="labClan" fontSize={26} color="#b4ece0" />
      </hBox>
    </hBox>
    <hBox x={188} y={130} height={38} space={8} align="middle">
      <image skin="ui/baseImg/10002.png" width={34} height={34} />
      <GoldText var="labCP" fontSize={30} />
    </hBox>

    <box x={34} y={196} width={WIDTH - 68} height={56}>
      <hBox height={56} space={14} align="middle">
        <Text var="labID" fontSize={23} />
        <scaleButton var="btnCopy" width={72} height={56}>
          <Text
            var="labCopy"
            text="复制"
            width={72}
            height={56}
            valign="middle"
            align="center"
            color="#1c7a6c"
            bold
            underline
          />
        </scaleButton>
      </hBox>
      <Text var="labFmtShape" right={0} height={56} valign="middle" fontSize={23} />
    </box>

    <image var="listAL" skin="ui/baseImg/arrow.png" x={30} y={282} anchorX={1} scaleX={-1} />
    <list
      var="listCard"
      x={35}
      y={262}
      width={620}
      height={120}
      repeatY={1}
      spaceX={35}
      hScrollBarSkin=""
    >
      <TeamHero />
    </list>
    <image var="listAR" skin="ui/baseImg/arrow.png" x={658} y={282} />
    <Divider x={40} y={396} width={WIDTH - 80} />

    <LordSkills y={412} />
    <Divider x={40} y={556} width={WIDTH - 80} />

    <box var="boxOper" x={22} y={584} width={WIDTH - 44} height={92} mouseThrough>
      <JadeButton var="btnAdd" label="加好友" y={8} width={196} height={76} />
      <JadeButton var="btnPriChat" label="私聊" y={8} width={196} height={76} />
      <JadeButton var="btnBlock" label="拉黑" x={210} y={8} width={196} height={76} />
      <GoldButton var="btnCha" label="切磋" x={420} y={4} width={226} height={84} />
    </box>
    <CloseButton right={-24} y={-24} width={72} height={72} />
  </view>
);
