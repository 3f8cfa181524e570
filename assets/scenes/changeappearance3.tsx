/** The player chooses as whom he walks about. */

import { EdgeTabs, LookCell, WardrobeNote, WardrobePage } from '#pieces';

export default (
  <WardrobePage list="listModel" cell={<LookCell />} columns={5} spaceX={20} spaceY={20}>
    <image skin="ui/baseImg/well.png" x={110} y={60} width={232} height={382} />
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
