import { addIcons } from 'ionicons';

import arrow_back from '@material-symbols/svg-400/rounded/arrow_back.svg';
import arrow_circle_left from '@material-symbols/svg-400/rounded/arrow_circle_left.svg';
import celebration from '@material-symbols/svg-400/rounded/celebration.svg';
import check from '@material-symbols/svg-400/rounded/check.svg';
import chevron_right from '@material-symbols/svg-400/rounded/chevron_right.svg';
import home from '@material-symbols/svg-400/rounded/home.svg';
import notifications from '@material-symbols/svg-400/rounded/notifications.svg';
import visibility from '@material-symbols/svg-400/rounded/visibility.svg';
import visibility_off from '@material-symbols/svg-400/rounded/visibility_off.svg';

const icons = {
  arrow_back,
  arrow_circle_left,
  celebration,
  check,
  chevron_right,
  home,
  notifications,
  visibility,
  visibility_off,
};

/** Makes the icons known to `<ion-icon name="…">`, which takes hyphens only: `shopping_cart` is "shopping-cart". */
export function registerIcons(): void {
  addIcons(
    Object.fromEntries(
      Object.entries(icons).map(([name, markup]) => [name.replaceAll('_', '-'), `data:image/svg+xml;utf8,${markup}`]),
    ),
  );
}
