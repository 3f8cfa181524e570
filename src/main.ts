/** The program's entry. */

import './allClasses';
import { create } from '#engine';
import { AppLauncher } from '#logic/startor/AppLauncher';

create(AppLauncher);
