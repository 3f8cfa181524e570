/** A thing that can be had before all others: what it is, and its price. */

import { Answers, ASKING, NamedThing, RichText, Silk, Window } from '#pieces';

export default (
  <view width={ASKING} height={410} centerX={0} centerY={0}>
    <Window width={ASKING} height={410} title="预售" cross>
      <Silk />
      <NamedThing var="boxThing" />
      <RichText var="htmlStr" x={228} y={128} width={430} wordWrap />
    </Window>
    <Answers centerX={108} bottom={36} space={8} />
  </view>
);
