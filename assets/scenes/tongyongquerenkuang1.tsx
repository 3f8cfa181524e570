/**
 * The dialog for everything: a title, a message, perhaps a smaller second one or a field to fill
 * in, and two answers.
 */

import {
  Answers,
  ASKING,
  Asker,
  asked,
  Dim,
  fullScreen,
  popIn,
  RichText,
  Well,
  Window,
} from '#pieces';

/**
 * bg stays outside boxComp, so the dimming does not take part in the opening animation, and the
 * anchors of 0.5 put the pivot of that animation in the middle. The vBox stacks message, second
 * message and field with 14 between them: a message 60 high puts the next one at 100 + 60 + 14 =
 * 174, so long texts push the field down towards the answers.
 */
export default (
  <view {...fullScreen}>
    <Dim var="bg" />
    <box
      var="boxComp"
      width={ASKING}
      height={420}
      centerX={0}
      centerY={0}
      anchorX={0.5}
      anchorY={0.5}
      ani1={popIn}
    >
      <Window width={ASKING} titleVar="labTitle">
        <Asker />
      </Window>
      <box {...asked} mouseThrough>
        <vBox var="boxContent" x={12} y={100} width={440} space={14} align="center">
          <RichText var="labDesc" width={440} align="center" color="#151515" />
          <RichText var="htmlDesc" width={440} align="center" fontSize={22} color="#8a6a50" />
          <box var="boxInput" width={440} height={60}>
            <Well width={440} height={60} />
            <textInput
              var="inputTexs"
              x={20}
              width={400}
              height={60}
              fontSize={24}
              valign="middle"
            />
          </box>
        </vBox>
        <Answers space={16} />
      </box>
    </box>
  </view>
);
