/** The player chooses as whom he walks about. */

import { EdgeTabs, LookCell, WardrobeNote, WardrobePage } from '#pieces';

/**
 * The mirror comes first, so the figure at 226, 420 stands before it. The tabs lie at 442 and
 * start hidden.
 */
export default (
  <WardrobePage list="listModel" cell={<LookCell />} columns={5} spaceX={20} spaceY={20}>
    <image skin="ui/bgs/mirror.webp" x={100} y={22} />
    <box var="boxModel" x={226} y={420} />
    <WardrobeNote />
    <EdgeTabs
      var="tabType"
      edge={442}
      tabs={[{ text: '伙伴' }, { text: '时装' }]}
      visible={false}
    />
  </WardrobePage>
);
