/** The window of welfare: pages of its own, then those of activities. */

import { Hub } from '#pieces';

/**
 * Hands a Hub its six pages and two tools. An entry joins a tag, a label, a sign and the name of
 * its red dot. The dot names follow no pattern, so none can be worked out from its tag.
 */
export default (
  <Hub
    pages={{
      var: 'tabWelfare',
      items: [
        { tag: 'sign', text: '签到', sign: 'signIn', dot: 'imgTipSign' },
        { tag: 'moncard', text: '月卡', sign: 'monthCard', dot: 'imgTipMonCard' },
        { tag: 'lifelong', text: '终身卡', sign: 'lifeCard', dot: 'LongCardTip' },
        { tag: 'leap', text: '连充', sign: 'crowns', dot: 'imgTipLeap' },
        { tag: 'DayRecharge', text: '累充', sign: 'pile', dot: 'imgTipDayC' },
        { tag: 'baozi', text: '包子铺', sign: 'bun', dot: 'BaoziRed' },
      ],
    }}
    tools={[
      { var: 'btnTime', text: '在线', sign: 'time', dot: 'imgTipTime' },
      { var: 'btnCode', text: '兑换码', sign: 'code' },
    ]}
  />
);
