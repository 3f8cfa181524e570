/**
 * The two button styles: gold for the main action, jade for others. Some buttons switch between
 * them.
 */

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
