/** The tab with the hero's ornaments and cubes, and what they give him. */

import { BAR, CubePicture, Dot, Heading, Nothing, PaleText, Row, Text, Window } from '#pieces';
import { tagFor } from '#scene/tagFor';
import { SHEET } from './layout';

/**
 * Sets six cells in one row, four ornaments and two cubes, above a list of what they give. Place
 * and Cube both turn their number at into a column, so at must run from 0 to 5 without repeats or
 * cells will overlap. The outer element of each cell has the var, while its parts share the same
 * names from cell to cell. The whole tab starts hidden.
 */
const CardEquipGrid3 = tagFor('render.runtime.runtime.CardEquipGrid3', 'box');

/**
 * Cells are 102 wide and 117 apart, leaving gaps of 15. The sixth ends at 30 + 5 * 117 + 102 =
 * 717, just inside the headings, which end at 720.
 */
const CELL = 102;
const STEP = 117;
const TOP = 76;

const Ground = () => <image skin="ui/baseImg/slot.png" width={CELL} height={CELL} />;
/**
 * Reaches 8 pixels past the cell on both sides, so the word stays centred below it with a little
 * more room.
 */
const Caption = ({ text }: { text: string }) => (
  <Text text={text} x={-8} y={CELL + 6} width={CELL + 16} align="center" fontSize={22} />
);

/**
 * The prop var is renamed to field because var is a reserved word. The order of the children
 * matters: what goes into ctn covers the faint shape, but stays under the lock, the level and the
 * dot.
 */
const Place = ({ var: field, text, at }: { var: string; text: string; at: number }) => (
  <CardEquipGrid3 var={field} x={30 + at * STEP} y={TOP} width={CELL} height={CELL}>
    <Ground />
    <image name="shape" tint="#5c3b38" alpha={0.3} x={23} y={23} width={56} height={56} />
    <box name="ctn" width={CELL} height={CELL} />
    <image name="imgLock" skin="ui/baseImg/img_suo.png" x={29} y={28} visible={false} />
    <PaleText name="intenLev" right={10} y={8} fontSize={22} />
    <Caption text={text} />
    <Dot name="tip" x={84} y={-8} />
  </CardEquipGrid3>
);

/**
 * Unlike in Place, the lock isn't hidden at first, and the plus sign shows too. CubePicture takes
 * the slot picture through ground instead of as a child.
 */
const Cube = ({ var: field, at }: { var: string; at: number }) => (
  <CubePicture
    var={field}
    runtime="render.card.Cube.CubeGridCell"
    x={30 + at * STEP}
    y={TOP}
    size={CELL}
    ground={<Ground />}
  >
    <image name="imgLock" skin="ui/baseImg/img_suo.png" x={29} y={28} />
    <image
      name="add"
      skin="ui/signs/more.png"
      tint="#b8803c"
      x={34}
      y={34}
      width={34}
      height={34}
    />
    <Caption text="魔方" />
    <Dot name="tip" x={84} y={-8} />
  </CubePicture>
);

/**
 * Two cells of 340 and a gap of 10 fill the list's 690 pixels. The line labNoOrnaments lies within
 * the list's area, so it suits an empty list only.
 */
export const OrnamentsTab = () => (
  <box var="boxCube" width={750} height={SHEET} centerX={0} bottom={BAR} visible={false}>
    <Window width={750} height={SHEET} />
    <Heading text="饰品与魔方" x={30} y={26} width={690} />
    <Place var="boxEquip8" text="戒指" at={0} />
    <Place var="boxEquip9" text="项链" at={1} />
    <Place var="boxEquip10" text="耳坠" at={2} />
    <Place var="boxEquip11" text="手镯" at={3} />
    <Cube var="boxEquip12" at={4} />
    <Cube var="boxEquip13" at={5} />

    <Heading text="属性" x={30} y={224} width={690} />
    <list
      var="listcubeattr"
      x={30}
      y={268}
      width={690}
      height={270}
      repeatX={2}
      spaceX={10}
      spaceY={8}
      vScrollBarSkin=""
    >
      <box runtime="render.runtime.runtime.RTAbiCell" width={340} height={56}>
        <Row width={340} height={56} />
        <Text name="labName" x={24} height={54} valign="middle" fontSize={22} />
        <Text name="labAttr" x={168} height={54} valign="middle" bold />
      </box>
    </list>
    <Nothing kind="gems" var="labNoOrnaments" text="戴上饰品，就能获得它的属性" y={314} />
  </box>
);
