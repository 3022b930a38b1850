import { addIcons } from 'ionicons';

import arrow_back from '@material-symbols/svg-400/rounded/arrow_back.svg';
import arrow_circle_left from '@material-symbols/svg-400/rounded/arrow_circle_left.svg';
import visibility from '@material-symbols/svg-400/rounded/visibility.svg';
import visibility_off from '@material-symbols/svg-400/rounded/visibility_off.svg';
import warning from '@material-symbols/svg-400/rounded/warning.svg';

const icons = {
  arrow_back,
  arrow_circle_left,
  visibility,
  visibility_off,
  warning,
};

/** Makes the icons known to `<ion-icon name="…">`, which takes hyphens only: `shopping_cart` is "shopping-cart". */
export function registerIcons(): void {
  addIcons(
    Object.fromEntries(
      Object.entries(icons).map(([name, markup]) => [name.replaceAll('_', '-'), `data:image/svg+xml;utf8,${markup}`]),
    ),
  );
}
