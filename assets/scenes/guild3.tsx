/** A guild's members, what they have done for it, and what one who leads may decide about them. */

import {
  Dark,
  Dot,
  GoldButton,
  JadeButton,
  MoreBelow,
  PaleText,
  PlayerHead,
  Row,
  Text,
  Window,
} from '#pieces';

/**
 * The list stretches with it: 1130 - 122 - 158 = 850. With rows of 116 and gaps of 12, that shows
 * six rows and 82 of a seventh.
 */
const HEIGHT = 1130;
/**
 * Shared by the row and its two grounds. `own` is drawn over `ground` in the same size, so it
 * hides it wherever it is shown.
 */
const ROW = { width: 642, height: 116 };

/** The dark slip with all that can be decided; each line is as wide as it. */
const decisions = [
  { name: 'btnjob1', text: '降为成员' },
  { name: 'btnjob2', label: 'labjob2', text: '升为副会长' },
  { name: 'btnjob3', label: 'labjob3', text: '让出会长' },
  { name: 'btnfire', text: '逐出公会', color: '#ff9a86' },
];
/**
 * Height of one decision. Four of them start at 6, 78, 150 and 222 and end at 294; the 12 added to
 * the slip's height leaves 6 free above and below.
 */
const LINE = 72;

/**
 * `imgOpt` starts hidden and has no x or y, so it needs a place before it is shown; being last, it
 * lies over the list and the buttons. Its height follows the number of `decisions`, so a new entry
 * needs no other change here. Only `btnjob2` and `btnjob3` name a label, which makes their words
 * fields that can be changed; the others keep their fixed text. An entry without a colour gets the
 * pale one. The press area of `btnOper`, 76 by 72, is larger than its medal of 54, which makes it
 * easier to hit.
 */
export default (
  <view width={690} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={690} title="公会成员" cross />
    <Text var="labMemNum" x={36} y={78} fontSize={26} bold />
    <list
      var="listMass"
      x={24}
      top={122}
      bottom={158}
      width={642}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <box runtime="render.clan.RTBCShow1" {...ROW}>
        <Row name="ground" {...ROW} />
        <Row kind="own" name="own" {...ROW} />
        <PlayerHead name="person" x={16} y={16} size={84} />
        <image name="vipImg" x={8} y={4} height={28} />
        <hBox name="line" x={114} y={14} height={36} space={10} align="middle">
          <label name="labName" fontSize={27} bold />
          <label name="job" fontSize={23} bold />
          <label name="labState" fontSize={22} />
          <GoldButton name="btnTanhe" label="弹劾" width={90} height={44} labelSize={22} />
        </hBox>
        <label name="cp" x={114} y={68} fontSize={23} />
        <label name="labActiveLev" x={286} y={68} fontSize={22} />
        <label name="labContr" x={380} y={68} fontSize={22} />
        <label name="labCurContr" x={520} y={68} fontSize={22} />
        <scaleButton name="btnOper" x={564} y={2} width={76} height={72}>
          <image skin="ui/baseImg/medal_jade.png" x={14} y={8} width={54} height={54} />
          <PaleText
            text="…"
            x={14}
            y={0}
            width={54}
            height={54}
            align="center"
            valign="middle"
            fontSize={34}
            bold
            stroke={0}
          />
        </scaleButton>
      </box>
    </list>
    <MoreBelow var="ImageArr" bottom={126} />
    <JadeButton var="btnLeave" x={30} bottom={32} width={200} height={80} />
    <JadeButton var="btnRecruit" label="入会条件" x={244} bottom={32} width={200} height={80} />
    <GoldButton var="btnApp" label="申请" x={458} bottom={30} width={204} height={84}>
      <Dot var="imgTipApply" x={184} y={-6} />
    </GoldButton>
    <box
      var="imgOpt"
      width={220}
      height={LINE * decisions.length + 12}
      visible={false}
      mouseEnabled
    >
      <Dark width={220} height={LINE * decisions.length + 12} />
      {decisions.map(({ name, label, text, color = '#fff3d6' }, at) => (
        <scaleButton var={name} x={10} y={6 + at * LINE} width={200} height={LINE}>
          <PaleText
            var={label}
            text={text}
            width={200}
            height={LINE}
            align="center"
            valign="middle"
            fontSize={26}
            bold
            color={color}
          />
        </scaleButton>
      ))}
    </box>
  </view>
);
