/** Signs of VIP levels: reached ones are violet and gold, later ones grey. */

import { lit, moved, type Paint, paints, picture, type Recipes } from '#art';

const hexagon = (r: number) => {
  const x = Math.round(r * 0.87);
  return `M0,${-r} L${x},${-r / 2} V${r / 2} L0,${r} L${-x},${r / 2} V${-r / 2}Z`;
};

const sign = (size: number, edge: Paint, face: Paint) =>
  picture(size, size, moved(size / 2, size / 2, lit(hexagon(size / 2 - 3), edge) + lit(hexagon(size / 2 - 12), face)));

export default {
  level: sign(64, paints.gold, paints.purple),
  later: sign(64, paints.silver, paints.grey),
  own: sign(176, paints.gold, paints.purple),
} satisfies Recipes;
