// A lint rule: which folder may import from which. Screens may use shared pieces, those may use services, and so on down to
// models.
import { dirname, relative, resolve, sep } from 'node:path';

const root = resolve(import.meta.dirname, '../src/app');

/** From the ground up. A folder may import those of its own layer and of the ones before. */
const order = [
  ['models'],
  ['helpers', 'pipes', 'animations'],
  ['native'],
  ['services'],
  ['common-components', 'components/modals', 'components/bottom-sheets'],
  // Each screen, or family of screens, may only import from itself.
  ['components', 'merchant-components'],
];
const SCREENS = 5;

function placeOf(file) {
  const path = relative(root, file).split(sep).join('/');
  const layer = order.findIndex((folders) => folders.some((folder) => path.startsWith(`${folder}/`)));
  // Files that are in no folder, such as the module of the app, may import everything.
  const screen = path.startsWith('merchant-components/') ? 'merchant-components' : path.split('/', 2).join('/');
  return { layer: layer < 0 ? order.length : layer, screen };
}

export const layers = {
  meta: { type: 'problem', schema: [] },
  create: (context) => ({
    ImportDeclaration(node) {
      const file = resolve(dirname(context.filename), node.source.value);
      if (!node.source.value.startsWith('.') || !file.startsWith(root) || context.filename.endsWith('.spec.ts')) return;
      const from = placeOf(context.filename);
      const to = placeOf(file);
      if (to.layer > from.layer) {
        context.report({ node, message: 'This folder stands below the one that it imports from.' });
      } else if (to.layer === SCREENS && from.layer === SCREENS && to.screen !== from.screen) {
        context.report({ node, message: 'A screen takes nothing from another one: what both need is shared.' });
      }
    },
  }),
};
