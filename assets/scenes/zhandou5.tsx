/** Above the hunt: lanterns that lead to what the road gives, and the next boss on his poster. */

import { Dot, GoldText, PaleText, type Sign, Text, Thing, Window } from '#pieces';
import type { Elements } from '#scene/elements';

/**
 * Draws a strip of four lanterns, the panel of the next boss, a hint line and a row for a reward.
 * The lanterns come from one component whose optional props name fields of the view: a prop that
 * is given creates the part and its field, and one left out creates neither. That is why the
 * belief lantern has no dot and the stage reward no lock. Locks, the hint and the reward row start
 * hidden.
 */
type LampProps = Elements['scaleButton'] & {
  /**
   * Chooses the lantern's picture by file name: order loads lamp_order.png. The small sign on it
   * is chosen apart.
   */
  lamp: string;
  sign: Sign;
  text: string;
  /**
   * Code that reaches for a dot must know which lanterns were given one; the others have no such
   * field.
   */
  dot?: string;
  count?: string;
  /**
   * The padlock starts hidden, so a lantern looks open until this field is made visible.
   */
  lock?: string;
  /**
   * Names a thin bar low on the lantern, at y 80; btnOrder alone has one, together with a count at
   * y 58 just above it.
   */
  fill?: string;
};

/**
 * Position and size come before the spread props, so a caller may override them, while x has to be
 * given each time. The word is 108 wide on a lantern of 92 and starts at -8, which keeps it
 * centred with 8 to spare on both sides.
 */
const Lamp = ({ lamp, sign, text, dot, count, lock, fill, ...props }: LampProps) => (
  <scaleButton y={92} width={92} height={132} {...props}>
    <image skin={`ui/zhandou/lamp_${lamp}.png`} x={2} />
    <image skin={`ui/signs/${sign}.png`} tint="#fff7dc" x={27} y={28} width={38} height={38} />
    <PaleText text={text} x={-8} y={96} width={108} align="center" fontSize={23} bold />
    {!!fill && (
      <progressBar var={fill} skin="ui/baseImg/bar_jade.png" x={19} y={80} width={54} height={12} />
    )}
    {!!lock && (
      <image
        var={lock}
        skin="ui/baseImg/img_suo.png"
        x={54}
        y={56}
        width={32}
        height={32}
        visible={false}
      />
    )}
    {!!dot && <Dot var={dot} x={64} y={10} />}
    {!!count && <PaleText var={count} y={58} width={92} align="center" />}
  </scaleButton>
);

/**
 * The lanterns step by 96, their width of 92 plus a gap of 4, so the last ends at 390 and leaves
 * room for the boss from 431 on. In boxrwd the empty btnrwd covers the whole row and comes after
 * its contents, so a tap anywhere on the row reaches it; a new part that needs its own taps must
 * follow it.
 */
export default (
  <view width={750} height={340} mouseThrough>
    <Lamp
      var="btnOrder"
      lamp="order"
      sign="errands"
      text="悬赏"
      x={10}
      dot="imgTipOrder"
      count="labEnergy"
      lock="lockorder"
      fill="proEnergy"
    />
    <Lamp
      var="boxFarm"
      lamp="farm"
      sign="leaf"
      text="菜园"
      x={106}
      dot="imgTipFarm"
      lock="LockFarm"
    />
    <Lamp var="BtnBelief" lamp="belief" sign="lotus" text="信仰" x={202} lock="lockBelief" />
    <Lamp
      var="btnStageRwd"
      lamp="reward"
      sign="chest"
      text="关卡奖励"
      x={298}
      dot="imgTipStageRwd"
    />

    <box var="tipBg" x={190} y={222} width={308} height={60} visible={false}>
      <image skin="ui/baseImg/toast.png" left={0} right={0} y={10} height={40} />
      <hBox centerX={0} y={10} height={40} space={6} align="middle">
        <PaleText var="rwdTipHtml" />
        <scaleButton var="btntip" height={40}>
          <PaleText var="labname" color="#d8b4ff" height={40} valign="middle" bold />
        </scaleButton>
      </hBox>
    </box>

    <scaleButton var="boxBoss" x={431} y={114} width={306} height={112}>
      <Window width={306} height={112} />
      <image var="imgBoss" x={14} y={14} width={84} height={84} />
      <Text var="labBossName" x={110} y={8} fontSize={27} bold />
      <progressBar var="progBoss" skin="ui/baseImg/bar.png" x={110} y={49} width={84} height={14} />
      <Text var="labBossProg" x={194} y={43} width={100} align="right" fontSize={22} />
      <Text var="labBossDesc" x={110} y={72} width={184} color="#7a5140" />
      <image
        var="lockboss"
        skin="ui/baseImg/img_suo.png"
        x={62}
        y={60}
        width={36}
        height={36}
        visible={false}
      />
      <Dot var="imgCanChlg" x={290} y={-8} />
    </scaleButton>

    <box var="boxrwd" x={14} y={286} width={404} height={92} visible={false}>
      <image skin="ui/baseImg/dark.png" width={404} height={92} />
      <Thing var="imgctn" x={8} y={4} />
      <box var="boxEff" x={50} y={46} scaleX={0.74} scaleY={0.74} mouseEnabled={false} />
      <GoldText var="labcnt" x={104} y={8} fontSize={24} />
      <progressBar var="imgpro" skin="ui/baseImg/bar.png" x={104} y={42} width={282} height={14} />
      <PaleText var="htmldesc" x={104} y={60} width={296} />
      <scaleButton var="btnrwd" width={404} height={92} />
      <Dot var="imgtiprwd" x={386} y={-8} />
    </box>
  </view>
);
