/** A lost fight: what makes the heroes stronger, and the way to the next try. */

import { bob, FightKind, FightResultView, OutcomeButtons, Row, Text, Window } from '#pieces';

/**
 * Fills the shared result view with a single row of cells for getting stronger, each drawn by
 * RTStronger, which finds its parts by the names icon and labName. The row is centred, so fewer
 * cells stay in the middle: four take 4 * 158 + 3 * 16 = 680 of the 722, a fifth would need 854.
 * boxHint starts hidden and takes no touches, so the arrow can't block the cell beneath it.
 */
export default (
  <FightResultView
    isLost
    time="labRestT4Close"
    brought={<FightKind var="labMapType" fontSize={26} color="#cfdcf4" />}
  >
    <box x={14} y={768} width={722} height={212}>
      <Window width={722} height={212} />
      <list var="listStronger" centerX={0} y={20} height={172} repeatY={1} spaceX={16}>
        <box runtime="render.battle.runtime.RTStronger" width={158} height={172}>
          <Row width={158} height={172} />
          <image name="icon" skin="ui/jiesuan/way_gear.png" x={34} y={14} width={90} height={90} />
          <Text name="labName" y={116} width={158} align="center" fontSize={26} bold />
        </box>
      </list>
      <image
        var="boxHint"
        skin="ui/baseImg/arrow_down.png"
        anchorX={0.5}
        visible={false}
        mouseEnabled={false}
        ani2={bob(-36, 18)}
      />
    </box>
    <OutcomeButtons
      out={{ var: 'btnConfirm', label: '确认' }}
      on={{ var: 'btnBack2Sys', label: '返回' }}
    />
  </FightResultView>
);
