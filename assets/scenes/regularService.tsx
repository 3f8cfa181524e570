/** Where players find help, in editions whose host has no page for it. */

import { ASKING, Asker, asked, RichText, Window } from '#pieces';

export default (
  <view width={ASKING} height={400} centerX={0} centerY={0}>
    <Window width={ASKING} title="客服" cross>
      <Asker />
    </Window>
    <box {...asked} mouseThrough>
      <RichText
        var="labContact"
        y={130}
        width={464}
        align="center"
        fontSize={25}
        lineHeight={42}
        wordWrap
      />
    </box>
  </view>
);
