/** The player calls out something himself, or wants to see none of it. */

import { GoldButton, Text, Tick, Window } from '#pieces';
import { Field } from './pieces/fields';

export default (
  <view width={600} height={390} centerX={0} centerY={0}>
    <Window width={600} title="弹幕" cross />
    <Text var="labTip" y={84} width={600} align="center" fontSize={23} color="#7a5140" />
    <Field var="inputMsg" x={50} y={126} width={500} />
    <Tick var="checkShow" label="看大家的弹幕" x={50} y={214} />
    <GoldButton var="btnEnter" label="发出去" x={180} y={282} width={240} height={82} />
  </view>
);
