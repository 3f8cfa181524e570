/** A stall on the expedition's way. */

import { JadeButton, Ware, Window } from '#pieces';

export default (
  <view width={730} height={650} centerX={0} centerY={0}>
    <Window width={730} title="山路货摊" cross>
      <list
        var="listGoods"
        x={19}
        top={82}
        bottom={138}
        width={692}
        repeatX={3}
        spaceX={8}
        spaceY={12}
      >
        <Ware />
      </list>
      <JadeButton var="btnOper" label="离开" x={215} bottom={30} width={300} height={76} />
    </Window>
  </view>
);
