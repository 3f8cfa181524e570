/** Chooses whom or what a summon brings more often. */

import { Chosen, GoldButton, HeroCell, Text, Window } from '#pieces';

/**
 * Shows the choices in a list with selection on, and a button to confirm the selected one. Four
 * cells of 124 with three gaps of 16 fill the width of 544 exactly, so a wider cell would cost a
 * column. HeroCell and ctn share the same square for the two kinds of content.
 */
export default (
  <view width={640} height={760} centerX={0} centerY={0}>
    <Window width={640} title="选择目标" cross>
      <list
        var="listcard"
        x={48}
        top={84}
        width={544}
        bottom={146}
        spaceX={16}
        spaceY={14}
        selectEnable
      >
        <box width={124} height={162}>
          <HeroCell name="boxGrid" />
          <box name="ctn" width={124} height={124} />
          <Text name="name" y={130} width={124} align="center" fontSize={23} />
          <Chosen width={124} height={124} />
        </box>
      </list>
      <GoldButton
        var="BtnSure"
        label="确定"
        x={120}
        bottom={34}
        width={400}
        height={86}
        labelSize={34}
      />
    </Window>
  </view>
);
