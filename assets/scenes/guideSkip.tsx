/** The ways out of a tutorial: out of this one, or out of all. */

import { JadeButton } from '#pieces';

export default (
  <view width={180} height={164} right={10} top={184} mouseThrough>
    <JadeButton var="btnSkip" label="跳过" width={180} height={72} labelSize={28} />
    <JadeButton var="btnSkipAll" label="全部跳过" y={84} width={180} height={72} labelSize={28} />
  </view>
);
