/** The war god's boss: who may fight him now, and what that brings. */

import { BossScene, Foot, Heading, Low, Page, PaleText, Text, Thing, TimeLeft } from '#pieces';

/**
 * The prop is renamed to name because var is a reserved word and can't be a local variable. Six
 * things fit in the row, 6 * 108 + 5 * 10 = 698 of 702; a seventh would need 816.
 */
const Spoils = ({ var: name, y }: { var: string; y: number }) => (
  <list var={name} x={24} y={y} width={702} height={108} repeatY={1} spaceX={10}>
    <Thing size={108} />
  </list>
);

/**
 * barHP and labHP have the same rectangle, and the label comes second so that its digits are drawn
 * over the bar; move or resize them together. The heights in Low are plain numbers, so a new line
 * between the state and the spoils means shifting those below it.
 */
export default (
  <Page
    strip={false}
    scene={
      <BossScene skin="ui/bgs/warGodBoss.jpg">
        <box centerX={0} y={17} height={46}>
          <TimeLeft var="labTime" />
        </box>
      </BossScene>
    }
    tools={[
      { var: 'btnTip', sign: 'rules', text: '规则' },
      { var: 'btnRec', sign: 'record', text: '战绩' },
    ]}
  >
    <Low>
      <progressBar
        var="barHP"
        skin="ui/baseImg/bar_red.png"
        x={24}
        y={556}
        width={702}
        height={38}
      />
      <PaleText
        var="labHP"
        x={24}
        y={556}
        width={702}
        height={38}
        align="center"
        valign="middle"
        fontSize={26}
        bold
      />
      <PaleText var="labState" x={24} y={614} width={702} align="center" fontSize={32} bold />
      <PaleText var="labWho" x={24} y={668} width={702} align="center" fontSize={25} />
      <Text var="labCP" x={32} y={764} fontSize={26} color="#8c4a1c" />
      <Heading textVar="labRwds" x={24} y={812} />
      <Spoils var="listRwd" y={860} />
      <Foot tries="boxTries" gold={{ var: 'btnChlg', label: '试招', dot: 'imgTip' }} />
    </Low>
  </Page>
);
