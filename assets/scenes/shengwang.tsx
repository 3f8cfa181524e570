/** All levels of prestige, and what each brings. */

import {
  GoldText,
  HelpButton,
  HeroHead,
  JadeButton,
  MoreBelow,
  PrestigeBadge,
  Row,
  Text,
  Thing,
  Window,
} from '#pieces';

const WIDTH = 690;
/**
 * listTask is measured from it too: 920 - 260 = 660, so from y 214 it ends at 874 and leaves 46
 * below for the arrow.
 */
const HEIGHT = 920;

/**
 * Two columns take 2 * 156 + 6 = 318 of the 324 in listAttrs and two rows 76 of its 80, so four
 * gains show at once.
 */
const Gain = () => <Text name="text" width={156} height={38} fontSize={25} />;

/**
 * The filled tube comes in two parts, above and below the middle at 64, so that it can end at this
 * level's bead; the bead is drawn later and covers the joint. The tubes of neighbouring rows form
 * one line only because listTask has no spaceY. light reaches 10 beyond the ground on each side.
 * card with labName, listAttrs and rwd share the space in the middle, and imgact, imglock and wait
 * the one at the right, so the runtime class has to choose what shows.
 */
const Level = () => (
  <box runtime="logic.mng.leader.PresetigeCell" width={642} height={128}>
    <image skin="ui/shengwang/tube.png" x={26} height={128} />
    <image name="imgUpProg" skin="ui/shengwang/tube_full.png" x={26} />
    <image name="imgDownProg" skin="ui/shengwang/tube_full.png" x={26} y={64} />
    <image skin="ui/shengwang/bead_off.png" x={14} y={46} />
    <image name="imgAv" skin="ui/shengwang/bead.png" x={14} y={46} />
    <Row name="ground" x={68} y={8} width={574} height={112} />
    <Row name="light" kind="light" x={58} y={-2} width={594} height={132} />
    <Text name="lablev" x={88} y={26} fontSize={28} bold />
    <Text name="labtype" x={88} y={66} fontSize={22} color="#7a5140" />
    <HeroHead name="card" x={196} y={18} />
    <Text
      name="labName"
      x={304}
      y={18}
      height={92}
      valign="middle"
      fontSize={27}
      bold
      color="#b02c38"
    />
    <list name="listAttrs" x={200} y={26} width={324} height={80} repeatX={2} spaceX={6} spaceY={0}>
      <Gain />
    </list>
    <list name="rwd" x={196} y={18} width={300} height={92} repeatY={1} spaceX={12}>
      <Thing size={92} />
    </list>
    <image name="imgact" skin="ui/baseImg/had.png" x={566} y={40} />
    <image name="imglock" skin="ui/baseImg/img_suo.png" x={582} y={44} width={32} height={40} />
    <Text
      name="wait"
      text="待领取"
      x={544}
      y={8}
      width={90}
      height={112}
      align="center"
      valign="middle"
      fontSize={24}
      bold
    />
  </box>
);

/**
 * labpro has the x and width of proNext and comes after it, so its figures lie on the bar. The var
 * lablev is the badge at the top and has nothing to do with the child of that name in each cell.
 * Five rows take 5 * 128 = 640 of the list's 660, so the edge of a sixth peeps out below.
 */
export default (
  <view width={WIDTH} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={WIDTH} height={HEIGHT} title="声望等级" cross>
      <PrestigeBadge var="lablev" x={20} y={86} />
      <Text text="距离下一级" x={142} y={100} fontSize={24} />
      <progressBar
        var="proNext"
        skin="ui/baseImg/bar.png"
        x={142}
        y={141}
        width={356}
        height={26}
      />
      <GoldText
        var="labpro"
        x={142}
        y={138}
        width={356}
        height={32}
        align="center"
        valign="middle"
        fontSize={24}
        color="#fff5e3"
      />
      <JadeButton
        var="btngo"
        label="换形象"
        x={520}
        y={112}
        width={146}
        height={66}
        labelSize={26}
      />
      <HelpButton var="btnrule" x={4} y={24} />
      <list var="listTask" x={24} y={214} width={642} height={HEIGHT - 260} repeatX={1}>
        <Level />
      </list>
      <MoreBelow var="imgarr" bottom={8} />
    </Window>
  </view>
);
