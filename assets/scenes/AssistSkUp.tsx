/** The skill that is lent to an assist: what its next level does and costs. */

import { Costs, GoldButton, JadeButton, RichText, Row, Text, Window } from '#pieces';

/**
 * An Effect of 634 at x 28 leaves 28 free on either side of this width (28 + 634 + 28 = 690), so
 * the three numbers change together.
 */
const WIDTH = 690;

interface EffectProps {
  /**
   * Ends the var names, as in box1 and labName1, so no two Effects may share a value; 1 also picks
   * the 'open' row and 2 the 'light' one.
   */
  at: 1 | 2;
  heading: string;
  y: number;
}

/** A level of the skill. */
const Effect = ({ at, heading, y }: EffectProps) => (
  <box var={`box${at}`} x={28} y={y} width={634} height={172}>
    <Row kind={at === 1 ? 'open' : 'light'} width={634} height={172} />
    <image var={`imgIcon${at}`} x={20} y={33} width={106} height={106} />
    <Text text={heading} x={146} y={20} color="#7a5140" />
    <Text var={`labName${at}`} x={290} y={17} fontSize={27} bold />
    <box var={`htmlbox${at}`} x={146} y={62} width={468} height={92}>
      <RichText var={`htmlDesc${at}`} width={468} />
    </box>
  </box>
);

/**
 * The second Effect covers y 284 to 456 and labMax stands at 356, inside it, so showing both
 * prints one over the other.
 */
export default (
  <view width={WIDTH} height={650} centerX={0} centerY={0}>
    <Window width={WIDTH} title="技能升级" cross />
    <Effect at={1} heading="当前效果" y={96} />
    <Effect at={2} heading="升级后效果" y={284} />
    <Text var="labMax" text="已达版本最高等级" y={356} width={WIDTH} align="center" fontSize={26} />
    <box var="boxCost" y={472} width={WIDTH} height={50}>
      <Costs var="listCost" />
    </box>
    <JadeButton var="btnReset" label="更换技能" x={70} bottom={36} width={260} height={84} />
    <GoldButton var="btnUp" label="升 级" x={360} bottom={36} width={260} height={84} />
  </view>
);
