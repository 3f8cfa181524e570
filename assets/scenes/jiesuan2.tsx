/** A stage of the campaign is won: what it brought, and the next one. */

import {
  Band,
  FightKind,
  FightResultView,
  GOODS_COME,
  GoldButton,
  OutcomeButtons,
  riseLater,
  Thing,
  WAYS_COME,
} from '#pieces';

/**
 * The first argument of riseLater repeats the box's own y, 788, so the two must be moved together.
 * The goods lie midway in their band: 764 + 24 = 788, with 24 left below. boxHuntInfo spans the
 * screen and is mouseThrough, so touches beside its buttons reach what lies behind. btnBack starts
 * hidden at the same height as the other results' buttons.
 */
export default (
  <FightResultView
    time="labCloseCD"
    brought={
      <>
        <FightKind var="labMapType" />
        <Band y={764} height={172} />
        <box var="tipHBox" y={788} width={750} height={124} ani1={riseLater(788, GOODS_COME)}>
          <list var="listItems" centerX={0} width={124} height={124} repeatY={1} spaceX={18}>
            <Thing size={124} />
          </list>
        </box>
      </>
    }
  >
    <box var="boxHuntInfo" width={750} height={1334} mouseThrough>
      <OutcomeButtons
        wait={WAYS_COME}
        out={{ var: 'btnClose', label: '确认' }}
        on={{ var: 'btnConfirm', label: '下一关' }}
      />
    </box>
    <GoldButton
      var="btnBack"
      label="确认"
      x={200}
      y={1000}
      width={350}
      height={112}
      labelSize={40}
      visible={false}
    />
  </FightResultView>
);
