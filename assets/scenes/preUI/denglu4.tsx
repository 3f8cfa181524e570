/**
 * The loading view: heroes before the palace, the bar with what is loaded just now, and who
 * publishes the game. No atlas is there yet, so all its pictures are files of their own.
 */

import { EnterButton, PALE, PaleText, Publication } from '#pieces';

const BAR = 710;

export default (
  <view left={0} right={0} top={0} bottom={0}>
    <box var="imgAdptBg" left={0} right={0} top={0} bottom={0} />
    <image
      var="imgBg"
      skin="ui/bgs/dl_di3.jpg"
      anchorX={0.5}
      anchorY={0.5}
      centerX={0}
      centerY={0}
    />
    <image skin="ui/common/load_shade.png" left={0} right={0} bottom={0} height={513} />
    <image skin="ui/bgs/logo.webp" centerX={0} top={70} />

    <box width={750} height={513} centerX={0} bottom={0}>
      <image var="imgYBTip" skin="ui/common/load_new.png" centerX={0} y={140} visible={false} />
      <image
        var="imgLogin"
        skin="ui/common/load_light.png"
        width={560}
        height={200}
        centerX={0}
        y={58}
        visible={false}
      />
      <EnterButton var="btnLogin" label="开始游戏" y={112} visible={false} />

      <image
        var="imgPorgBg"
        skin="ui/common/load_track.png"
        x={20}
        y={222}
        width={BAR}
        height={12}
      />
      <image var="imgProg" skin="ui/common/load_fill.png" x={20} y={224} width={0} height={8} />
      <image var="imgLight" skin="ui/common/load_light.png" y={207} width={42} height={42} />
      <html var="labDesc" x={35} y={236} width={680} height={26} fontSize={22} align="center" />
      <image var="imgHealthTip" skin="ui/common/load_health.png" centerX={0} y={268} />

      <Publication />
      <PaleText var="labQQ" centerX={0} bottom={14} fontSize={22} color={PALE} />
    </box>
  </view>
);
