import { addIcons } from 'ionicons';

import arrow_back from '@material-symbols/svg-400/rounded/arrow_back.svg';
import arrow_circle_left from '@material-symbols/svg-400/rounded/arrow_circle_left.svg';
import cameraswitch from '@material-symbols/svg-400/rounded/cameraswitch.svg';
import cancel from '@material-symbols/svg-400/rounded/cancel.svg';
import check_circle from '@material-symbols/svg-400/rounded/check_circle.svg';
import close from '@material-symbols/svg-400/rounded/close.svg';
import delete_ from '@material-symbols/svg-400/rounded/delete.svg';
import edit from '@material-symbols/svg-400/rounded/edit.svg';
import info from '@material-symbols/svg-400/rounded/info.svg';
import mail from '@material-symbols/svg-400/rounded/mail.svg';
import photo_camera from '@material-symbols/svg-400/rounded/photo_camera.svg';
import photo_library from '@material-symbols/svg-400/rounded/photo_library.svg';
import sms from '@material-symbols/svg-400/rounded/sms.svg';
import visibility from '@material-symbols/svg-400/rounded/visibility.svg';
import visibility_off from '@material-symbols/svg-400/rounded/visibility_off.svg';
import warning from '@material-symbols/svg-400/rounded/warning.svg';

const icons = {
  arrow_back,
  arrow_circle_left,
  cameraswitch,
  cancel,
  check_circle,
  close,
  delete: delete_,
  edit,
  info,
  mail,
  photo_camera,
  photo_library,
  sms,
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
