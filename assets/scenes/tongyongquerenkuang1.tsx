/** The dialog for everything: a title, a message, perhaps a smaller second one or a field to fill in, and two answers. */

import { Answers, Dim, fullScreen, popIn, RichText, Well, Window } from '#pieces';

export default (
  <view {...fullScreen}>
    <Dim var="bg" />
    <box
      var="boxComp"
      width={600}
      height={420}
      centerX={0}
      centerY={0}
      anchorX={0.5}
      anchorY={0.5}
      ani1={popIn}
    >
      <Window width={600} titleVar="labTitle" />
      <vBox var="boxContent" x={45} y={100} width={510} space={14} align="center">
        <RichText var="labDesc" width={510} align="center" />
        <RichText var="htmlDesc" width={510} align="center" fontSize={22} color="#8a6a50" />
        <box var="boxInput" width={510} height={60}>
          <Well width={510} height={60} />
          <textInput var="inputTexs" x={20} width={470} height={60} fontSize={24} valign="middle" />
        </box>
      </vBox>
      <Answers />
    </box>
  </view>
);
