/** Who meets whom in the city's championship. */

import { Bracket } from '#pieces';

export default <Bracket stages={['32强', '4强']} groups={['A组', 'B组', 'C组', 'D组']} />;
