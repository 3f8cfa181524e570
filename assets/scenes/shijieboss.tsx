/** Bosses who stand against all: how much is left of one, and who has hurt him most. */

import { BossLife, BossScene, BossSpoils, Foot, Low, Page, SkipTick, TimeLeft } from '#pieces';

export default (
  <Page
    strip={false}
    scene={
      <BossScene skin="ui/bgs/bossFeast.jpg">
        <box var="boxBack" centerX={0} y={17} height={46}>
          <TimeLeft var="labBack" word="归来" />
        </box>
      </BossScene>
    }
    tools={[
      { var: 'btnTip', sign: 'rules', text: '规则' },
      { var: 'btnDetail', sign: 'rank', text: '排行' },
      { var: 'btnMany', sign: 'sharedBoss', text: '多人首领' },
    ]}
  >
    <Low>
      <box var="boxBoss" width={750} height={1040} mouseThrough>
        <BossLife />
        <BossSpoils />
      </box>
      <Foot tries="boxTries" gold={{ var: 'btnChlg', label: '挑战', dot: 'imgTip' }} />
      <SkipTick />
    </Low>
  </Page>
);
