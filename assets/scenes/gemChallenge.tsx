/** A stage of the gem dungeon before its fight. */

import { Heading, Ribbon, RichText, SoleButton, Text, Thing, Window } from '#pieces';

/**
 * Shows the stage's stone and stars over a picture, then its name, the recommended power, the
 * demands and the first reward. The stone's middle is 245 + 75 = 320, half the window's width. The
 * stars are named star0 to star2 by their index, so code can light them in a loop. The rewards are
 * centred, so fewer of them still stand in the middle.
 */
export default (
  <view width={640} height={760} centerX={0} centerY={0}>
    <Window width={640} cross>
      <image skin="ui/bgs/gemCave.jpg" x={10} y={10} width={620} height={240} />
    </Window>
    <image var="imgStone" skin="ui/dungeons/stone0.png" x={245} y={24} width={150} height={150} />
    <hBox centerX={0} y={176} space={8}>
      {[0, 1, 2].map((star) => (
        <image var={`star${star}`} skin="ui/baseImg/img_star.png" width={44} height={44} />
      ))}
    </hBox>
    <Ribbon var="labStageName" y={252} />
    <Text var="labRecCp" y={300} width={640} align="center" fontSize={30} color="#8f4404" bold />
    <Heading text="上阵要求" x={30} y={352} width={580} />
    <RichText var="htmlDesc" x={50} y={396} width={540} fontSize={25} />
    <Heading text="首通奖励" noteVar="labLeft" x={30} y={442} width={580} />
    <list var="listRwd" centerX={0} y={490} height={124} repeatY={1} spaceX={16}>
      <Thing size={124} />
    </list>
    <SoleButton var="btnChlg" label="挑战" />
  </view>
);
