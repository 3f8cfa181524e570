/** The player chooses his head. */

import { LookCell, WardrobeNote, WardrobePage } from '#pieces';

/**
 * The frame comes after the head and so lies over it; both are centred on 226.
 */
export default (
  <WardrobePage list="listHead" cell={<LookCell />} columns={5} spaceX={20} spaceY={20}>
    <box var="imgIcon" x={119} y={119} width={214} height={214} />
    <image var="imgBorder" x={88} y={88} width={276} height={276} />
    <WardrobeNote />
  </WardrobePage>
);
