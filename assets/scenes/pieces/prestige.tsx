/** The badge of the player's prestige. */

import type { Elements } from '#scene/elements';
import { GoldText } from './texts';

/** With the level on it, which stands in the field `var`. */
export const PrestigeBadge = ({
  var: field,
  size = 112,
  ...place
}: Elements['box'] & { size?: number }) => (
  <box width={size} height={size} {...place}>
    <image skin="ui/shengwang/badge.png" width={size} height={size} />
    <GoldText
      var={field}
      width={size}
      height={size - 4}
      align="center"
      valign="middle"
      fontSize={Math.round(size * 0.41)}
      color="#fff3cf"
      stroke={6}
      strokeColor="#5a1220"
    />
  </box>
);
