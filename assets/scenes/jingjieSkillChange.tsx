/** A skill of the realm has two forms, of which one is chosen. */

import { GoldButton, RichText, Row, Text, Window } from '#pieces';

/**
 * The button's var counts from 0 but those of its icon and name from 1: at 0 gives item0, jnIcon1
 * and jnName1. Code that looks them up by number must add the one.
 */
const Form = ({ at, x }: { at: 0 | 1; x: number }) => (
  <scaleButton var={`item${at}`} x={x} y={96} width={200} height={176}>
    <Row width={200} height={176} />
    <image var={`jnIcon${at + 1}`} x={50} y={20} width={100} height={100} />
    <Text var={`jnName${at + 1}`} y={132} width={200} align="center" fontSize={26} bold />
  </scaleButton>
);

/**
 * imgSelect is larger than a form by 4 on each side and has no x here: to frame a form it goes to
 * that form's x less 4, 72 or 320. It comes after the forms, so it is drawn over them.
 */
export default (
  <view width={600} height={500} centerX={0} centerY={0}>
    <Window width={600} height={500} title="境界技能" cross>
      <Form at={0} x={76} />
      <Form at={1} x={324} />
      <image var="imgSelect" skin="ui/baseImg/chosen.png" y={92} width={208} height={184} />
      <Text var="skName" y={290} width={600} align="center" fontSize={28} bold color="#8a1f2c" />
      <RichText var="htmlDesc" x={60} y={334} width={480} align="center" fontSize={26} />
      <GoldButton var="btnCh" centerX={0} bottom={30} width={360} height={80} />
    </Window>
  </view>
);
