// `npm run build`: the app with the settings of a deployment.
import { existsSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { installPackages, leaveWith, root, run } from './setup.mjs';

const settings = 'src/environments/settings.deployment.ts';
if (!existsSync(join(root, settings))) {
  leaveWith(`The settings of the deployment are missing. Write them into ${settings}: the README tells how.`);
}
if (!/^\s*production: true,/m.test(readFileSync(join(root, settings), 'utf8'))) {
  leaveWith(
    `${settings} needs the line "production: true,": otherwise anybody could play a phone in the deployed app.`,
  );
}

installPackages();
run('ng', ['build', '--configuration', 'production,deployment']);
// The last build stays until there is another one.
rmSync(join(root, 'dist'), { recursive: true, force: true });
renameSync(join(root, '.angular/deployment'), join(root, 'dist'));
