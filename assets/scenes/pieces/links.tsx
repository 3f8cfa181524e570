/** Two heroes who are linked, or will be. */

import type { Elements } from '#scene/elements';
import { HeroCard } from './heroes';
import { Text } from './texts';

const WIDTH = 622;

/** Both on their banks below the moon, with their grades. Filled by `drawPair`. */
export const LinkedPair = (props: Elements['box']) => (
  <box width={WIDTH} height={440} {...props}>
    <image skin="ui/bgs/link.jpg" width={WIDTH} height={382} />
    <HeroCard var="selfcard" x={40} y={92} />
    <HeroCard var="tarcard" x={WIDTH - 202} y={92} />
    <image var="selfcamp" x={48} y={396} width={36} height={36} />
    <Text var="selflev" x={92} y={394} height={40} valign="middle" fontSize={28} bold />
    <image var="tarcamp" x={WIDTH - 194} y={396} width={36} height={36} />
    <Text var="tarlev" x={WIDTH - 150} y={394} height={40} valign="middle" fontSize={28} bold />
  </box>
);
