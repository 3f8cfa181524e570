/** The challenge book: who stands on the open page, and who waits on the next ones. */

import {
  BossScene,
  BrushText,
  Chosen,
  ClearOfHost,
  Foot,
  Low,
  Page,
  PaleText,
  PlayerHead,
  Text,
  Thing,
  TimeLeft,
} from '#pieces';

/**
 * Lays out a challenge page: the scene carries the title, the round and the time left, and the
 * lower part carries the row of bosses, a line of text, the rewards and the buttons to see the
 * line-up or to fight. Exactly five bosses fill the row, as 5 × 134 + 4 × 8 = 702, so a change to
 * the cell's width or the space cuts one off. In a cell the head and the `Chosen` mark share the
 * middle at 67, 68, and tick and lock overlap in the lower right corner.
 */
export default (
  <Page
    strip={false}
    scene={
      <BossScene skin="ui/bgs/challengeBook.jpg">
        <BrushText text="挑战书" x={28} y={16} fontSize={64} color="#ffe59e" stroke={10} />
        <PaleText var="labRound" x={32} y={96} fontSize={29} bold />
        <box x={480} y={30} height={46}>
          <ClearOfHost y={50} />
          <TimeLeft var="labTime" />
        </box>
      </BossScene>
    }
    tools={[
      { var: 'btnRec', sign: 'record', text: '通关记录' },
      { var: 'btnTip', sign: 'rules', text: '规则' },
    ]}
  >
    <Low>
      <list
        var="listBoss"
        x={24}
        y={556}
        width={702}
        height={172}
        repeatY={1}
        spaceX={8}
        hScrollBarSkin=""
      >
        <box width={134} height={172} mouseEnabled>
          <PlayerHead name="head" size={96} x={19} y={20} />
          <Chosen x={1} y={2} width={132} height={132} />
          <image name="tick" skin="ui/baseImg/had.png" x={88} y={88} width={42} height={42} />
          <image name="lock" skin="ui/baseImg/img_suo.png" x={94} y={84} width={32} height={40} />
          <PaleText name="name" y={134} width={134} align="center" fontSize={24} bold />
        </box>
      </list>
      <Text var="labCP" x={32} y={772} fontSize={29} bold color="#8c4a1c" />
      <list var="listRwds" x={24} y={836} width={702} height={108} repeatY={1} spaceX={12}>
        <Thing size={108} />
      </list>
      <Foot
        jade={{ var: 'btnFmt', label: '看阵容' }}
        gold={{ var: 'btnChlg', label: '挑战', dot: 'imgTip' }}
      />
    </Low>
  </Page>
);
