/** The page with what the hero wears, around what it gives him together. */

import { Divider, Dot, EquipCell, GoldButton, JadeButton, Text, Well } from '#pieces';
import { Page } from './layout';

const RIGHT = 562;
const UPPER = 24;
const LOWER = 200;
const SUM = { x: 150, y: UPPER, width: 390, height: 300 };
const ROW = SUM.height / 4;

const Sum = () => (
  <box width={SUM.width} height={ROW}>
    <image name="icon" x={24} y={15} width={40} height={40} />
    <Text name="labName" x={80} height={ROW} valign="middle" fontSize={27} color="#7a5140" />
    <Text name="labAttr" right={28} height={ROW} valign="middle" fontSize={33} bold />
  </box>
);

const BUTTON = { y: 384, width: 330, height: 82 };

export const EquipPage = () => (
  <Page var="boxEquip">
    <EquipCell var="boxEquip0" x={4} y={UPPER} />
    <EquipCell var="boxEquip1" x={RIGHT} y={UPPER} />
    <EquipCell var="boxEquip2" x={4} y={LOWER} />
    <EquipCell var="boxEquip3" x={RIGHT} y={LOWER} />
    <Well {...SUM} />
    {[1, 2, 3].map((row) => (
      <Divider x={SUM.x + 24} y={UPPER + row * ROW - 4} width={SUM.width - 48} />
    ))}
    <list var="listEquipAttr" {...SUM} repeatX={1} repeatY={4}>
      <Sum />
    </list>
    <JadeButton var="btnUp" label="一键强化" x={4} {...BUTTON}>
      <Dot var="tipEquipUp" right={-6} y={-6} />
    </JadeButton>
    <GoldButton var="btnEquip" label="一键穿戴" x={356} {...BUTTON}>
      <Dot var="imgTipEquip" right={-6} y={-6} />
    </GoldButton>
    <JadeButton var="btnDropAll" label="一键卸下" x={356} {...BUTTON} />
  </Page>
);
