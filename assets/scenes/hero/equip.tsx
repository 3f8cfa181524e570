/** The page with what the hero wears, around what it gives him together. */

import { Divider, Dot, EquipCell, GoldButton, JadeButton, Text, Well } from '#pieces';
import { Page } from './layout';

/**
 * Arranges four places for equipment around a field with the sums of what they give, and the
 * buttons to strengthen, take off and put on below. The numbers depend on each other: a cell is
 * 124 wide, so the right column ends at 686, as does the right button.
 */
const RIGHT = 562;
const UPPER = 10;
/**
 * The lower cells end at 186 + 124 = 310, level with the field.
 */
const LOWER = 186;
const SUM = { x: 150, y: UPPER, width: 390, height: 300 };
/**
 * Four sums share the field, 75 each; the dividers use it too, at 71, 146 and 221.
 */
const ROW = SUM.height / 4;

const Sum = () => (
  <box width={SUM.width} height={ROW}>
    <image name="icon" x={24} y={15} width={40} height={40} />
    <Text name="labName" x={80} height={ROW} valign="middle" fontSize={27} color="#7a5140" />
    <Text name="labAttr" right={28} height={ROW} valign="middle" fontSize={33} bold />
  </box>
);

/** The leader's own places take the lower part of the field. */
const LEADERS = { side: 90, step: 96 };

const BUTTON = { y: 384, width: 330, height: 82 };
/**
 * `btnEquip` and `btnBest` share this place, with `btnBest` on top, so only one of them should be
 * visible.
 */
const BEST = { x: 356, ...BUTTON };

/**
 * `boxLeader` covers part of the third and fourth sums and therefore starts hidden.
 */
export const EquipPage = () => (
  <Page var="boxEquip">
    <EquipCell var="boxEquip0" x={4} y={UPPER} />
    <EquipCell var="boxEquip1" x={RIGHT} y={UPPER} />
    <EquipCell var="boxEquip2" x={4} y={LOWER} />
    <EquipCell var="boxEquip3" x={RIGHT} y={LOWER} />
    <Well {...SUM} />
    <box var="boxLines" {...SUM}>
      {[1, 2, 3].map((row) => (
        <Divider x={24} y={row * ROW - 4} width={SUM.width - 48} />
      ))}
    </box>
    <list var="listEquipAttr" {...SUM} repeatX={1} repeatY={4}>
      <Sum />
    </list>
    <box var="boxLeader" x={SUM.x + 6} y={UPPER + 202} width={378} height={90} visible={false}>
      {[0, 1, 2, 3].map((at) => (
        <EquipCell
          var={`boxLeader${at}`}
          x={at * LEADERS.step}
          scaleX={LEADERS.side / 124}
          scaleY={LEADERS.side / 124}
        />
      ))}
    </box>
    <JadeButton var="btnUp" label="一键强化" x={4} {...BUTTON}>
      <Dot var="tipEquipUp" right={-6} y={-6} />
    </JadeButton>
    {/* Not below, where players tap on the other pages to upgrade a hero. */}
    <JadeButton
      var="btnDropAll"
      label="一键卸下"
      labelSize={22}
      centerX={0}
      y={318}
      width={150}
      height={54}
    />
    <GoldButton var="btnEquip" label="一键穿戴" {...BEST}>
      <Dot var="imgTipEquip" right={-6} y={-6} />
    </GoldButton>
    <GoldButton var="btnBest" label="已是最好" disabled {...BEST} />
  </Page>
);
