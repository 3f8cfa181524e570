/** The frame around the ladies and the beasts. */

import { Frame } from '#pieces';

export default (
  <Frame
    pages={{
      var: 'TabBeauty',
      items: [
        { text: '佳人', sign: 'tea', dot: 'imgTipMake' },
        { text: '神兽', sign: 'beast', dot: 'imgTipUp' },
      ],
    }}
  />
);
