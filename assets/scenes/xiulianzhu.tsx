/** The frame around the ladies and the beasts. */

import { Page } from '#pieces';

export default (
  <Page
    scene={<box var="boxContent" left={0} right={0} top={0} bottom={0} mouseThrough />}
    pages={{
      var: 'TabBeauty',
      items: [
        { text: '佳人', sign: 'tea', dot: 'imgTipMake' },
        { text: '神兽', sign: 'beast', dot: 'imgTipUp' },
      ],
    }}
  />
);
