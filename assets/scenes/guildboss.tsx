/** The guild's boss: he fills his picture, and below him stands who has hurt him most. */

import {
  BossLife,
  BossScene,
  BossSpoils,
  Foot,
  JadeButton,
  Low,
  Page,
  PaleText,
  RichText,
} from '#pieces';

/**
 * Lays out a page in two layers: the scene above holds the boss and, at its upper right, a box
 * with a buff's text, time and button, while the part below holds his life, the spoils and the
 * foot. Tools and foot are given as field names with labels, so handlers find the buttons by these
 * names. In `boxBuff` the sign is centred on the lamp, both at x 40 and y 38, so the two must move
 * together.
 */
export default (
  <Page
    strip={false}
    scene={
      <BossScene skin="ui/bgs/bossDusk.jpg">
        <box var="boxBuff" x={512} y={18} width={222} height={150}>
          <image skin="ui/baseImg/dark.png" width={222} height={150} />
          <image
            var="imgBuff"
            skin="ui/guild/lamp_attack.png"
            x={14}
            y={12}
            width={52}
            height={52}
          />
          <image skin="ui/guild/sign_attack.png" x={26} y={24} width={28} height={28} />
          <RichText var="htmlBuff" x={76} y={12} width={144} fontSize={22} color="#fff5e3" />
          <PaleText var="labTime" x={76} y={44} fontSize={24} color="#ff8a7c" />
          <JadeButton var="btnBuff" label="鼓舞" x={14} y={76} width={194} height={62} />
        </box>
      </BossScene>
    }
    tools={[
      { var: 'btnTip', sign: 'rules', text: '规则' },
      { var: 'btnDetail', sign: 'rank', text: '排行' },
      { var: 'btnRwd', sign: 'rewards', text: '奖励' },
    ]}
  >
    <Low>
      <BossLife />
      <BossSpoils />
      <Foot
        tries="boxTries"
        jade={{ var: 'btnAuto', label: '扫荡' }}
        gold={{ var: 'btnChlg', label: '挑战', dot: 'imgTip' }}
      />
    </Low>
  </Page>
);
