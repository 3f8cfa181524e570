/** Lets the player choose the hero on whom he sets his heart. */

import { GoldButton, JadeButton, MoreBelow, NamedHero, Switch, Well, Window } from '#pieces';

/**
 * Offers heroes in a grid, narrowed by a switch of three words, and confirms one selected hero
 * with a button. The well takes its width from WIDTH less 20 on either side, while the list is
 * fixed at 34 to 656 and has to stay within it.
 */
const WIDTH = 690;

/**
 * The order of the words gives the tabs their numbers, beginning with 全部 for no filter, so the
 * code that reads tabCamp depends on it.
 */
export default (
  <view width={WIDTH} height={760} centerX={0} centerY={0}>
    <Window width={WIDTH} height={760} titleVar="labTitle">
      <box y={76} width={WIDTH} height={60} mouseThrough>
        <Switch
          var="tabCamp"
          width={460}
          words={[{ text: '全部' }, { text: '朋克' }, { text: '传奇' }]}
        />
      </box>
      <Well x={20} y={148} width={WIDTH - 40} height={470} />
      <list
        var="listCard"
        x={34}
        y={164}
        width={622}
        height={440}
        repeatX={4}
        spaceX={40}
        spaceY={14}
        selectEnable
      >
        <NamedHero />
      </list>
      <MoreBelow var="imgTipMoreCard" y={596} />
      <JadeButton var="btnCancel" label="取消" x={50} bottom={34} width={250} height={76} />
      <GoldButton var="btnConfirm" label="就是他" x={340} bottom={30} width={290} height={82} />
    </Window>
  </view>
);
