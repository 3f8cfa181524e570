/** What the two kinds of buttons wear: gold leads on, jade is the other. Some change from one to the other. */

export const GOLD = {
  skin: 'ui/baseImg/sbtn_yellow.png',
  labelColors: '#3f1d12',
  labelStroke: 4,
  labelStrokeColor: '#ffeab0',
};

export const JADE = {
  skin: 'ui/baseImg/sbtn_blue.png',
  labelColors: '#fff5e3',
  labelStroke: 4,
  labelStrokeColor: '#1d4d55',
};
