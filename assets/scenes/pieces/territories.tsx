/** What the windows about a town share. */

import type { Elements } from '#scene/elements';
import { Coin } from './costs';
import { TeamHero } from './people';
import { Text } from './texts';

type ListProps = Elements['list'];

/** Who watches over it; data: `guardsOf`. */
export const Guards = (props: ListProps) => (
  <list height={120} repeatY={1} spaceX={22} selectEnable={false} {...props}>
    <TeamHero />
  </list>
);

/** What it brings by the minute; data: `yieldsOf`. */
export const Yields = (props: ListProps) => (
  <list height={42} repeatY={1} spaceX={24} selectEnable={false} {...props}>
    <box width={180} height={42}>
      <Coin name="icon" width={42} height={42} />
      <Text name="desc" x={52} height={42} valign="middle" fontSize={25} bold />
    </box>
  </list>
);
