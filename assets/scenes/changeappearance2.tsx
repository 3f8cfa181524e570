/** The player chooses the frame around his head. */

import { LookCell, WardrobeNote, WardrobePage } from '#pieces';

export default (
  <WardrobePage
    list="listBorder"
    cell={<LookCell size={152} />}
    columns={4}
    spaceX={31}
    spaceY={24}
  >
    <box var="imgIcon" x={119} y={119} width={214} height={214} />
    <image var="imgBorder" x={88} y={88} width={276} height={276} />
    <WardrobeNote />
  </WardrobePage>
);
