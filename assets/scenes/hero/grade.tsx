/** The page on which a hero gains grades. */

import { Page } from './layout';

export const GradePage = () => <Page var="boxup" />;
