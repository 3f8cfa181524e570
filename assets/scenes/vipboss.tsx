/** The toad who asks VIPs to dinner. */

import { OwnBossPage } from '#pieces';

export default <OwnBossPage skin="ui/bgs/bossDinner.jpg" />;
