/** A won fight of any other kind: what it brought, and perhaps the next floor. */

import {
  Band,
  FightResultView,
  GOODS_COME,
  GoldButton,
  GoldText,
  JadeButton,
  riseLater,
  Thing,
  WAYS_COME,
} from '#pieces';

/**
 * BoxWhere and imgTotalDmg lie on the same strip around y 704, and the damage pill starts hidden,
 * so showing it calls for hiding the name. boxGoods holds the band and the list together, which
 * lets a fight without goods drop both at once. The buttons stand in an hBox that centres them as
 * a group: 250 + 20 + 350 = 620 wide. Both uses of riseLater repeat the y of their own box, 788
 * and 1000.
 */
export default (
  <FightResultView
    time="labTime"
    brought={
      <>
        <box var="BoxWhere" y={706} width={750} height={44}>
          <GoldText var="labName" width={750} height={44} align="center" valign="middle" />
        </box>
        <image
          var="imgTotalDmg"
          skin="ui/baseImg/pill.png"
          x={200}
          y={704}
          width={350}
          height={46}
          visible={false}
        >
          <GoldText var="labTotalDmg" width={350} height={46} align="center" valign="middle" />
        </image>
        <box var="boxGoods" width={750}>
          <Band y={764} height={172} />
          <box y={788} width={750} height={124} ani1={riseLater(788, GOODS_COME)}>
            <list var="listRwd" centerX={0} width={124} height={124} repeatY={1} spaceX={10}>
              <Thing size={124} />
            </list>
          </box>
        </box>
      </>
    }
  >
    <hBox
      y={1000}
      height={112}
      centerX={0}
      space={20}
      align="middle"
      ani1={riseLater(1000, WAYS_COME)}
    >
      <JadeButton var="btnDone" label="确认" width={250} height={96} labelSize={34} />
      <GoldButton var="btnNext" label="下一层" width={350} height={112} labelSize={40} />
    </hBox>
  </FightResultView>
);
