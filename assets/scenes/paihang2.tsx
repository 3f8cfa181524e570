/** The golden lists of all cities. */

import { EdgeTabs, Leaderboard } from '#pieces';

export default (
  <Leaderboard>
    <EdgeTabs var="tabRank2" tabs={[{ text: '公会' }, { text: '战力' }, { text: '天梯' }]} />
  </Leaderboard>
);
