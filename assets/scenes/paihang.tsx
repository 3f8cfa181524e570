/** The golden lists of one's own city. */

import { Dot, Leaderboard, ListedTabs, Medal, Text } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Puts a row of six camps below the shared leaderboard, and tabs and a reward button on it. The
 * two tags wrap classes that have no piece of their own: the first acts as a tab, the second as a
 * box in it. The camps' order is the order of the tab's indices.
 */
const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');
const PressBox = tagFor('customUI.PressBox', 'box');

/**
 * Six steps of 117 fill the tab's 702 exactly.
 */
const STEP = 117;
const SEAL = 66;

/** Seals of the six camps; the chosen one is larger and lit. */
const camps = [
  { text: '主角', sign: 'zhujiao', dot: 'imgTipWei' },
  { text: '朋克', sign: 'zhenying', dot: 'imgTipShu' },
  { text: '传奇', sign: 'zhenying1', dot: 'imgTipWu' },
  { text: '街头', sign: 'zhenying2', dot: 'imgTipQun' },
  { text: '阴', sign: 'zhenying3', dot: 'imgTipShen' },
  { text: '阳', sign: 'zhenying4', dot: 'imgTipMo' },
];

/**
 * The tab finds its items by name, item0 to item5, so the numbers must run on without a gap. The
 * select box repeats seal and word over the plain ones; its seal is 10 larger and moved by 5 both
 * ways, so the middle stays at 58.5 and 41. The dot comes last and stays visible above a chosen
 * seal.
 */
export default (
  <Leaderboard
    below={
      <RTNav var="tabRank2" x={24} y={648} width={702} height={108}>
        {camps.map(({ text, sign, dot }, at) => (
          <PressBox name={`item${at}`} x={at * STEP} width={STEP} height={108}>
            <image
              skin={`ui/baseImg/${sign}.png`}
              x={(STEP - SEAL) / 2}
              y={8}
              width={SEAL}
              height={SEAL}
            />
            <Text text={text} y={76} width={STEP} align="center" fontSize={23} color="#7a5140" />
            <box name="select" width={STEP} height={108} visible={false}>
              <image skin="ui/baseImg/halo.png" x={3} y={-14} width={112} height={112} />
              <image
                skin={`ui/baseImg/${sign}.png`}
                x={(STEP - SEAL) / 2 - 5}
                y={3}
                width={SEAL + 10}
                height={SEAL + 10}
              />
              <Text text={text} y={76} width={STEP} align="center" fontSize={23} color="#8a1f2c" />
            </box>
            <Dot var={dot} x={80} y={0} />
          </PressBox>
        ))}
      </RTNav>
    }
  >
    <ListedTabs var="tabRank1" />
    <Medal var="btnReward" sign="rewards" text="先到奖" dot="imgTipRwd" x={640} y={112} />
  </Leaderboard>
);
