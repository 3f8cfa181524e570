/** What the members of a guild have laid by for it with their towns. */

import { Nothing, Text, Thing, Window } from '#pieces';

export default (
  <view width={690} height={480} centerX={0} centerY={0}>
    <Window width={690} height={480} title="公会收益" cross>
      <box var="rwdBox" x={24} y={84} width={642} height={360}>
        <Text var="labRwdTip" y={10} width={642} align="center" fontSize={26} color="#7a5140" />
        <list
          var="listItem"
          x={36}
          y={72}
          width={570}
          height={250}
          repeatX={4}
          spaceX={25}
          spaceY={16}
        >
          <Thing size={124} />
        </list>
      </box>
      <Nothing var="imgNull" text="公会的仓库还空着" kind="bag" y={110} />
    </Window>
  </view>
);
