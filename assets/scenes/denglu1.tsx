/** Creating a role: whom the player wants to be stands in the light; below he takes a name. */

import { Backdrop, EnterButton, fullScreen, GoldText, PaleText } from '#pieces';

/** A face to choose. */
const Face = ({ name, sex, x }: { name: string; sex: number; x: number }) => (
  <button
    var={name}
    skin={`ui/chuangjue/btn_role${sex}.png`}
    x={x}
    y={0}
    width={132}
    height={132}
  />
);

/**
 * The backdrop stretches with the screen, but all that is placed by number stands in a box of 750
 * by 1000 that keeps 60 from the bottom, so figure, faces and name hold together on screens of any
 * height. boxFigure's 375 is the middle of that box, and its 516 falls within the stand, which
 * reaches from 418 to 606. The faces are balanced in their 340: 20 before the first, 36 between,
 * 20 after the second. The field's restrict lets in Latin letters, digits and the Chinese
 * characters from 一 to 龥, so spaces and punctuation can't be typed.
 */
export default (
  <view {...fullScreen}>
    <box var="imgAdptBg" left={0} right={0} top={0} bottom={0} />
    <Backdrop var="imgdi" skin="ui/bgs/img_chuangjue.jpg" />
    <image skin="ui/common/load_shade.png" left={0} right={0} bottom={0} height={640} />
    <GoldText text="创建角色" centerX={0} top={56} fontSize={44} stroke={8} letterSpacing={10} />

    <box width={750} height={1000} centerX={0} bottom={60}>
      <image skin="ui/chuangjue/img_stand.png" centerX={0} y={418} width={550} height={188} />
      <box var="boxFigure" x={375} y={516} scaleX={1.25} scaleY={1.25} />

      <box width={340} height={132} centerX={0} y={610}>
        <Face name="btnFemale" sex={0} x={20} />
        <Face name="btnMale" sex={1} x={188} />
      </box>

      <box var="boxName" width={560} height={84} centerX={0} y={772}>
        <image skin="ui/chuangjue/img_name.png" width={456} height={84} />
        <textInput
          var="inputName"
          prompt="请输入名字"
          promptColor="#8d8ba6"
          x={40}
          y={8}
          width={376}
          height={66}
          fontSize={32}
          color="#ffe59e"
          align="center"
          restrict="a-zA-Z0-9一-龥"
        />
        <scaleButton var="btnDice" skin="ui/chuangjue/btn_dice.png" x={476} y={4} />
      </box>
      <PaleText text="最多5个汉字或10个字母" centerX={0} y={864} fontSize={22} color="#b9b0a8" />

      <EnterButton var="btnConfirm" y={908} />
    </box>
  </view>
);
