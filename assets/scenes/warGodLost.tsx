/** The war god's boss was stronger, but he lets nobody go with empty hands. */

import {
  Band,
  FightKind,
  FightResultView,
  GOODS_COME,
  OutcomeButtons,
  riseLater,
  Thing,
} from '#pieces';

/**
 * The 806 stands twice, as the box's place and as what riseLater is given, and the two must stay
 * equal. The band leaves 24 above and below the goods: 782 to 954 around 806 to 930.
 */
export default (
  <FightResultView
    isLost
    time="labTime"
    brought={
      <>
        <FightKind var="labName" color="#cfdcf4" />
        <Band y={782} height={172} />
        <box y={806} width={750} height={124} ani1={riseLater(806, GOODS_COME)}>
          <list var="listRwd" centerX={0} width={124} height={124} repeatY={1} spaceX={10}>
            <Thing size={124} />
          </list>
        </box>
      </>
    }
  >
    <OutcomeButtons
      out={{ var: 'btnConfirm', label: '确认' }}
      on={{ var: 'btnBack2Sys', label: '返回' }}
    />
  </FightResultView>
);
