/** The city's championship: its cup, what goes on just now, and what belongs to it. */

import { CupPage } from '#pieces';

export default (
  <CupPage
    bar={false}
    skin="ui/bgs/championship.jpg"
    stages={['休赛', '海选', '32强', '4强']}
    when="每天12点、18点开赛"
  />
);
