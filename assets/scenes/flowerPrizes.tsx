/** What places bring in the contest of flowers, and how long it lasts. */

import { PrizeRow, TimeLeft, Window } from '#pieces';

export default (
  <view width={690} height={660} centerX={0} centerY={0}>
    <Window width={690} height={660} titleVar="labTitle" cross />
    <TimeLeft var="labTime" x={52} y={92} />
    <list var="listPrize" x={24} y={156} width={642} height={480} repeatX={1} spaceY={10}>
      <PrizeRow width={642} />
    </list>
  </view>
);
