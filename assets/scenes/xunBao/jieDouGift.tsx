/** Attacks on towns: one's own, and those of others. */

import { MoreBelow, Nothing, RichText, Row, Text, Window } from '#pieces';

/**
 * Lists battle reports, each with a seal, its words and the time, or a message when there are
 * none. The cell and its ground share ROW. The words start at 14 and the time at 88, so a text
 * taller than 74 runs into the time's line.
 */
const ROW = { width: 642, height: 120 };

export default (
  <view width={690} height={900} centerX={0} centerY={0}>
    <Window width={690} title="战报" cross>
      <list
        var="htmlRec"
        x={24}
        top={84}
        width={642}
        bottom={36}
        repeatX={1}
        spaceY={12}
        selectEnable={false}
      >
        <box {...ROW}>
          <Row name="ground" {...ROW} />
          <image name="seal" x={16} y={26} width={66} height={66} />
          <RichText name="words" x={98} y={14} width={526} leading={4} />
          <Text name="when" right={20} y={88} align="right" fontSize={22} color="#7a5140" />
        </box>
      </list>
      <MoreBelow var="imgArrow" bottom={16} />
      <Nothing var="imgBg" text="天下太平，还没有战报" kind="bag" y={170} />
    </Window>
  </view>
);
