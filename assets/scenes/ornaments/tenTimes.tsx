/** In the foot of a page: whether it is to be done ten times at once. */

import { Tick } from '#pieces';

export const TenTimes = (props: { var: string; label: string }) => (
  <Tick
    x={26}
    bottom={222}
    width={220}
    height={72}
    labelSize={25}
    labelColors="#fff5e3"
    labelPadding="0,0,0,10"
    {...props}
  />
);
