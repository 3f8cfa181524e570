/** Changes an amount by one, or by many while it is pressed. */

import type { Elements } from '#scene/elements';
import { Text } from './texts';

const SIZE = 72;

const Step = (props: Elements['scaleButton']) => (
  <scaleButton runtime="customUI.MDownBtn" y={162} width={SIZE} height={SIZE} {...props} />
);

/**
 * At the foot of a cell of 200 x 236, which finds its parts by the names "red", "num" and "add".
 */
export const Stepper = () => (
  <>
    <Step name="red" skin="ui/baseImg/btn_sub.png" x={4} />
    <Text name="num" x={66} y={162} width={68} height={SIZE} align="center" valign="middle" bold />
    <Step name="add" skin="ui/baseImg/btn_add.png" x={124} />
  </>
);
