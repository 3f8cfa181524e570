/** The guild's boss: he fills his picture, and below him stands who has hurt him most. */

import {
  BossLife,
  BossScene,
  Foot,
  JadeButton,
  Low,
  Page,
  PaleText,
  RichText,
  Row,
  Text,
  Thing,
} from '#pieces';

const RANK = { width: 702, height: 58 };

const Place = () => (
  <box {...RANK}>
    <Row {...RANK} />
    <image name="medal" x={14} y={6} width={46} height={46} />
    <Text name="name" x={82} height={58} valign="middle" fontSize={27} bold />
    <Text name="damage" right={24} height={58} valign="middle" fontSize={28} bold color="#b8262c" />
  </box>
);

/** What the things beside it are for. */
const Pennant = ({ text, color, x }: { text: string; color: string; x: number }) => (
  <Text text={text} color={color} x={x} y={980} fontSize={27} bold />
);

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
      <list
        var="listDmg"
        x={24}
        y={756}
        width={702}
        height={190}
        repeatX={1}
        spaceY={8}
        selectEnable={false}
      >
        <Place />
      </list>
      <Pennant text="挑战" color="#1c6b40" x={24} />
      <list var="listChlg" x={88} y={956} width={264} height={84} repeatY={1} spaceX={8}>
        <Thing />
      </list>
      <Pennant text="击杀" color="#b8262c" x={388} />
      <list var="listKill" x={452} y={956} width={264} height={84} repeatY={1} spaceX={8}>
        <Thing />
      </list>
      <Foot
        tries="boxTries"
        jade={{ var: 'btnAuto', label: '扫荡' }}
        gold={{ var: 'btnChlg', label: '挑战', dot: 'imgTip' }}
      />
    </Low>
  </Page>
);
