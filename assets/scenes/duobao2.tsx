/** What several raids have brought, one after the other. */

import { MoreBelow, Row, Thing, Window } from '#pieces';

/**
 * With top 84 and bottom 36 the list keeps 600 of the 720, which holds five rows of 102 with gaps
 * of 12 and the first 30 of a sixth. Things hang from a row's right side and can't be selected.
 */
export default (
  <view width={690} height={720} centerX={0} centerY={0}>
    <Window width={690} title="夺宝所得" cross />
    <list
      var="listRwds"
      x={24}
      top={84}
      bottom={36}
      width={642}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box width={642} height={102}>
        <Row name="ground" width={642} height={102} />
        <html name="desc" x={24} y={36} width={360} fontSize={24} />
        <list
          name="rwds"
          right={16}
          y={9}
          width={188}
          height={84}
          repeatY={1}
          spaceX={10}
          selectEnable={false}
        >
          <Thing />
        </list>
      </box>
    </list>
    <MoreBelow bottom={10} />
  </view>
);
