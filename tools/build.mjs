// `npm run build`: the app with the settings of a deployment.
import { installPackages, run } from './setup.mjs';

installPackages();
run('ng', ['build', '--configuration', 'production,deployment']);
