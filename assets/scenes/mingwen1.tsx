/** The player names a page of inscriptions. */

import { Field, GoldButton, JadeButton, Window } from '#pieces';

/**
 * The limit of six is given twice, in the prompt and in maxChars, and both must change together.
 * The two buttons end where the field does, at 40 and 600.
 */
export default (
  <view width={640} height={320} centerX={0} centerY={0}>
    <Window width={640} title="改名" />
    <Field var="textName" x={40} y={96} width={560} prompt="最多六个字" maxChars={6} />
    <JadeButton var="btnCancel" label="取消" x={40} bottom={34} width={264} height={80} />
    <GoldButton var="btnDone" label="确定" x={336} bottom={34} width={264} height={80} />
  </view>
);
