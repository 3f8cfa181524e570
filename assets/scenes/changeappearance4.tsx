/** The player's titles, by kind, and the player under the one that is worn. */

import { ListedTabs, LookRow, Text, TitlePlaque, WardrobePage } from '#pieces';

/**
 * Shows the titles as rows below the edge, with the mirror and the figure above it. WardrobePage
 * and ListedTabs both get EDGE, so the tabs stay on the border of the list when it moves.
 */
const EDGE = 442;

/**
 * With a single column there is no neighbour, hence spaceX 0.
 */
export default (
  <WardrobePage
    list="listTitle"
    columns={1}
    spaceX={0}
    spaceY={14}
    edge={EDGE}
    cell={
      <LookRow runtime="render.setting.TitleItem">
        <TitlePlaque name="imgTitle" x={13} y={25} scale={1.257} />
        <Text
          name="labTime"
          x={20}
          y={112}
          width={250}
          align="center"
          fontSize={23}
          color="#a04c1c"
        />
        <Text name="htmlAct" x={300} y={22} fontSize={24} bold />
      </LookRow>
    }
  >
    <image skin="ui/bgs/mirror.webp" centerX={0} y={22} />
    <box var="boxModel" x={375} y={378} scaleX={1.4} scaleY={1.4} />
    <ListedTabs var="tabKind" edge={EDGE} />
  </WardrobePage>
);
