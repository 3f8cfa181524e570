/** The camp of the fight for towns: two chests that fill by themselves, and the ways from here. */

import {
  Coin,
  Dot,
  Foot,
  GoldButton,
  JadeButton,
  Page,
  PaleText,
  Row,
  Scene,
  Text,
  TimeLeft,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Shows two supplies as chests in the scene, with a card below each for its store, rate, progress
 * and the button to collect. Both cards come from Supply and are run by KaiTuoCell. The medals and
 * the button at the foot lead on to the other windows.
 */
const KaiTuoCell = tagFor('render.xunBao.KaiTuoCell', 'box');

const EDGE = 648;
/**
 * Two cards fit the page with equal margins: 24 to 366 and 384 to 726, with 18 between them.
 */
const CARD = { width: 342, height: 356 };

interface SupplyProps {
  var: string;
  name: string;
  x: number;
  /**
   * The component itself, not an element. JadeButton is passed here as well, so its props have to
   * suit this type.
   */
  button: typeof GoldButton;
  take: string;
  dot: string;
}

/**
 * The var is renamed to field because var is a reserved word, and button to Button because JSX
 * takes a lowercase tag for a built-in element. Names such as total and bar repeat in both cards;
 * take and dot become vars of the page and must differ.
 */
const Supply = ({ var: field, name, x, button: Button, take, dot }: SupplyProps) => (
  <KaiTuoCell var={field} x={x} y={EDGE + 24} {...CARD}>
    <Row {...CARD} />
    <Text text={name} y={20} width={CARD.width} align="center" fontSize={30} bold />
    <Coin name="icon1" x={84} y={66} width={56} height={56} />
    <Text name="total" x={156} y={62} fontSize={46} color="#8f4404" bold />
    <Text
      name="perGet"
      y={132}
      width={CARD.width}
      align="center"
      fontSize={25}
      color="#1c6b40"
      bold
    />
    <progressBar name="bar" skin="ui/baseImg/bar.png" x={28} y={172} width={286} height={38} />
    <PaleText
      name="time"
      y={172}
      width={CARD.width}
      height={38}
      align="center"
      valign="middle"
      fontSize={25}
      bold
    />
    <Text name="leiji" y={220} width={CARD.width} align="center" fontSize={23} color="#7a5140" />
    <Button var={take} label="领取" x={36} y={262} width={270} height={76}>
      <Dot var={dot} x={250} y={-6} />
    </Button>
  </KaiTuoCell>
);

/**
 * The chain has the same place as the second chest and comes after it, so it is drawn on top. Keep
 * that order, and move both together.
 */
export default (
  <Page
    scene={
      <Scene
        skin="ui/bgs/territories.jpg"
        edge={EDGE}
        shares
        title="领地争夺"
        hung={<TimeLeft var="labEndTime" word="赛季" right={44} y={131} />}
      >
        <box var="boxOwn" x={375} y={556} mouseEnabled={false} />
        <image skin="ui/luedixunbao/chest.png" x={96} y={476} />
        <image skin="ui/luedixunbao/chest_paid.png" x={464} y={476} />
        <image var="suo" skin="ui/luedixunbao/chain.png" x={464} y={476} />
        <PaleText var="overTip" x={76} y={444} width={230} align="center" fontSize={24} bold />
      </Scene>
    }
    tools={[
      { var: 'btnEarn', text: '我的领地', sign: 'land', dot: 'imgtiprwd' },
      { var: 'btnGHSY', text: '公会收益', sign: 'harvest' },
      { var: 'btnAnBao', text: '先锋令', sign: 'landPass', dot: 'imgTipTask' },
      { var: 'btnShop', text: '商店', sign: 'shop' },
      { var: 'btnIntro', text: '规则', sign: 'rules' },
    ]}
  >
    <Supply
      var="item1"
      name="营地补给"
      x={24}
      button={GoldButton}
      take="btnNormalGet"
      dot="imgTipNormal"
    />
    <Supply
      var="item2"
      name="先锋补给"
      x={384}
      button={JadeButton}
      take="btnUnlock"
      dot="imgTipJY"
    />
    <Foot gold={{ var: 'btnFloor', label: '挑选领地', dot: 'imgTipRecord' }} />
  </Page>
);
