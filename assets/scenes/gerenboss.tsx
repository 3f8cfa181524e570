/** Bosses whom the player fights alone: what one says, how strong he is, and what he guards. */

import { BossLife, BossScene, Foot, Heading, Low, Page, Text, Thing } from '#pieces';

export default (
  <Page
    strip={false}
    scene={<BossScene skin="ui/bgs/bossSea.jpg" />}
    tools={[{ var: 'btnTip', sign: 'rules', text: '规则' }]}
  >
    <Low>
      <BossLife />
      <Text var="Desc" x={32} y={766} width={686} fontSize={28} bold />
      <Text var="labCP" x={32} y={822} fontSize={26} color="#8c4a1c" />
      <Heading textVar="labRwds" x={24} y={876} />
      <list
        var="listChlg"
        x={24}
        y={924}
        width={702}
        height={112}
        repeatY={1}
        spaceX={10}
        selectEnable={false}
      >
        <Thing size={108} />
      </list>
      <Foot
        jade={{ var: 'btnQuick', label: '扫荡', dot: 'imgTipQuick' }}
        gold={{ var: 'btnChlg', label: '挑战' }}
      />
    </Low>
  </Page>
);
