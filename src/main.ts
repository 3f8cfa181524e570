/** The program's entry. */

import './firstClasses';
import { create } from '#engine';
import { AppLauncher } from '#logic/startor/AppLauncher';
import { rest } from './classes';

rest.load = () => import('./allClasses');
create(AppLauncher);
