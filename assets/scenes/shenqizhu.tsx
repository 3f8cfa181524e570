/** The lords' frame: the page of the lord, that of his skills, and what he has chosen at his grades. */

import { Page } from '#pieces';

export default (
  <Page
    scene={<box var="boxContent" left={0} right={0} top={0} bottom={0} mouseThrough />}
    pages={{
      var: 'tabRelicSys',
      items: [
        { text: '领主', sign: 'stag', dot: 'imgTipLords' },
        { text: '技能', sign: 'book', dot: 'imgTipSkills' },
      ],
    }}
    tools={[{ var: 'tianfu', text: '天赋', sign: 'leaf' }]}
  />
);
