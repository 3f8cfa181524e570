/** The championship across cities: the blue cup, what goes on just now, and what belongs to it. */

import { CupPage } from '#pieces';

export default (
  <CupPage
    purse={14}
    hasShop
    skin="ui/bgs/crossChampionship.jpg"
    stages={['休赛', '海选', '64强', '8强']}
    when="每周日20点开赛"
  />
);
