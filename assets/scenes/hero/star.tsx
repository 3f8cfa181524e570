/** The page on which a hero gains stars. */

import { Page } from './layout';

export const StarPage = () => <Page var="boxStar" />;
