/**
 * The lords' frame: the page of the lord, that of his skills, and what he has chosen at his grades.
 */

import { Frame } from '#pieces';

export default (
  <Frame
    pages={{
      var: 'tabRelicSys',
      items: [
        { text: '领主', sign: 'lord', dot: 'imgTipLords' },
        { text: '技能', sign: 'book', dot: 'imgTipSkills' },
      ],
    }}
    tools={[{ var: 'tianfu', text: '天赋', sign: 'talents' }]}
  />
);
