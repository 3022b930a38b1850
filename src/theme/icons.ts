/*
 * Bundles a fixed set of Material Symbols and registers them with Ionicons, so that templates can
 * draw them by name. Each import has to yield the markup of its picture as text, not an address,
 * because `registerIcons` puts it straight into a data URL. The imports feed the `icons` object,
 * whose keys become the public names, and nothing is registered until `registerIcons` is called.
 * Since the markup is part of the script, showing an icon needs no request of its own. All
 * pictures come from the same folder, so that they match in weight and shape; a "-fill" in the
 * file name marks the filled variant.
 */
import account_balance_wallet from '@material-symbols/svg-400/rounded/account_balance_wallet.svg';
import add from '@material-symbols/svg-400/rounded/add.svg';
import add_box_fill from '@material-symbols/svg-400/rounded/add_box-fill.svg';
import add_business from '@material-symbols/svg-400/rounded/add_business.svg';
import apartment from '@material-symbols/svg-400/rounded/apartment.svg';
import apps from '@material-symbols/svg-400/rounded/apps.svg';
import archive from '@material-symbols/svg-400/rounded/archive.svg';
import arrow_back from '@material-symbols/svg-400/rounded/arrow_back.svg';
import arrow_circle_left from '@material-symbols/svg-400/rounded/arrow_circle_left.svg';
import arrow_downward from '@material-symbols/svg-400/rounded/arrow_downward.svg';
import arrow_upward from '@material-symbols/svg-400/rounded/arrow_upward.svg';
import assignment from '@material-symbols/svg-400/rounded/assignment.svg';
import bookmark from '@material-symbols/svg-400/rounded/bookmark.svg';
import bookmark_add from '@material-symbols/svg-400/rounded/bookmark_add.svg';
import bookmark_remove from '@material-symbols/svg-400/rounded/bookmark_remove.svg';
import calendar_month from '@material-symbols/svg-400/rounded/calendar_month.svg';
import call_end_fill from '@material-symbols/svg-400/rounded/call_end-fill.svg';
import call_fill from '@material-symbols/svg-400/rounded/call-fill.svg';
import cameraswitch from '@material-symbols/svg-400/rounded/cameraswitch.svg';
import campaign from '@material-symbols/svg-400/rounded/campaign.svg';
import cancel from '@material-symbols/svg-400/rounded/cancel.svg';
import category from '@material-symbols/svg-400/rounded/category.svg';
import celebration from '@material-symbols/svg-400/rounded/celebration.svg';
import chat from '@material-symbols/svg-400/rounded/chat.svg';
import chat_bubble from '@material-symbols/svg-400/rounded/chat_bubble.svg';
import check from '@material-symbols/svg-400/rounded/check.svg';
import check_circle from '@material-symbols/svg-400/rounded/check_circle.svg';
import chevron_left from '@material-symbols/svg-400/rounded/chevron_left.svg';
import chevron_right from '@material-symbols/svg-400/rounded/chevron_right.svg';
import close from '@material-symbols/svg-400/rounded/close.svg';
import comment from '@material-symbols/svg-400/rounded/comment.svg';
import confirmation_number from '@material-symbols/svg-400/rounded/confirmation_number.svg';
import credit_card from '@material-symbols/svg-400/rounded/credit_card.svg';
import delete_ from '@material-symbols/svg-400/rounded/delete.svg';
import description from '@material-symbols/svg-400/rounded/description.svg';
import done_all from '@material-symbols/svg-400/rounded/done_all.svg';
import download from '@material-symbols/svg-400/rounded/download.svg';
import edit from '@material-symbols/svg-400/rounded/edit.svg';
import event from '@material-symbols/svg-400/rounded/event.svg';
import expand_circle_down from '@material-symbols/svg-400/rounded/expand_circle_down.svg';
import expand_circle_up from '@material-symbols/svg-400/rounded/expand_circle_up.svg';
import favorite from '@material-symbols/svg-400/rounded/favorite.svg';
import favorite_fill from '@material-symbols/svg-400/rounded/favorite-fill.svg';
import flag from '@material-symbols/svg-400/rounded/flag.svg';
import format_list_bulleted from '@material-symbols/svg-400/rounded/format_list_bulleted.svg';
import forum from '@material-symbols/svg-400/rounded/forum.svg';
import fullscreen from '@material-symbols/svg-400/rounded/fullscreen.svg';
import fullscreen_exit from '@material-symbols/svg-400/rounded/fullscreen_exit.svg';
import group_add from '@material-symbols/svg-400/rounded/group_add.svg';
import groups from '@material-symbols/svg-400/rounded/groups.svg';
import groups_fill from '@material-symbols/svg-400/rounded/groups-fill.svg';
import help from '@material-symbols/svg-400/rounded/help.svg';
import home from '@material-symbols/svg-400/rounded/home.svg';
import home_fill from '@material-symbols/svg-400/rounded/home-fill.svg';
import hourglass from '@material-symbols/svg-400/rounded/hourglass.svg';
import image from '@material-symbols/svg-400/rounded/image.svg';
import info from '@material-symbols/svg-400/rounded/info.svg';
import inventory_2 from '@material-symbols/svg-400/rounded/inventory_2.svg';
import inventory_2_fill from '@material-symbols/svg-400/rounded/inventory_2-fill.svg';
import keep from '@material-symbols/svg-400/rounded/keep.svg';
import keep_fill from '@material-symbols/svg-400/rounded/keep-fill.svg';
import keyboard_double_arrow_left from '@material-symbols/svg-400/rounded/keyboard_double_arrow_left.svg';
import keyboard_double_arrow_right from '@material-symbols/svg-400/rounded/keyboard_double_arrow_right.svg';
import list from '@material-symbols/svg-400/rounded/list.svg';
import list_alt from '@material-symbols/svg-400/rounded/list_alt.svg';
import list_alt_fill from '@material-symbols/svg-400/rounded/list_alt-fill.svg';
import location_on from '@material-symbols/svg-400/rounded/location_on.svg';
import lock from '@material-symbols/svg-400/rounded/lock.svg';
import logout from '@material-symbols/svg-400/rounded/logout.svg';
import mail from '@material-symbols/svg-400/rounded/mail.svg';
import menu from '@material-symbols/svg-400/rounded/menu.svg';
import mic from '@material-symbols/svg-400/rounded/mic.svg';
import mic_off from '@material-symbols/svg-400/rounded/mic_off.svg';
import military_tech from '@material-symbols/svg-400/rounded/military_tech.svg';
import more_horiz from '@material-symbols/svg-400/rounded/more_horiz.svg';
import more_vert from '@material-symbols/svg-400/rounded/more_vert.svg';
import near_me from '@material-symbols/svg-400/rounded/near_me.svg';
import notifications from '@material-symbols/svg-400/rounded/notifications.svg';
import package_2 from '@material-symbols/svg-400/rounded/package_2.svg';
import paid from '@material-symbols/svg-400/rounded/paid.svg';
import pause_fill from '@material-symbols/svg-400/rounded/pause-fill.svg';
import payments from '@material-symbols/svg-400/rounded/payments.svg';
import person from '@material-symbols/svg-400/rounded/person.svg';
import person_add from '@material-symbols/svg-400/rounded/person_add.svg';
import person_off from '@material-symbols/svg-400/rounded/person_off.svg';
import phone_disabled from '@material-symbols/svg-400/rounded/phone_disabled.svg';
import photo_camera from '@material-symbols/svg-400/rounded/photo_camera.svg';
import photo_library from '@material-symbols/svg-400/rounded/photo_library.svg';
import play_arrow_fill from '@material-symbols/svg-400/rounded/play_arrow-fill.svg';
import play_circle from '@material-symbols/svg-400/rounded/play_circle.svg';
import play_circle_fill from '@material-symbols/svg-400/rounded/play_circle-fill.svg';
import playlist_add from '@material-symbols/svg-400/rounded/playlist_add.svg';
import playlist_play from '@material-symbols/svg-400/rounded/playlist_play.svg';
import qr_code from '@material-symbols/svg-400/rounded/qr_code.svg';
import qr_code_2 from '@material-symbols/svg-400/rounded/qr_code_2.svg';
import qr_code_scanner from '@material-symbols/svg-400/rounded/qr_code_scanner.svg';
import radio_button_checked from '@material-symbols/svg-400/rounded/radio_button_checked.svg';
import radio_button_unchecked from '@material-symbols/svg-400/rounded/radio_button_unchecked.svg';
import receipt_long from '@material-symbols/svg-400/rounded/receipt_long.svg';
import redeem from '@material-symbols/svg-400/rounded/redeem.svg';
import refresh from '@material-symbols/svg-400/rounded/refresh.svg';
import remove from '@material-symbols/svg-400/rounded/remove.svg';
import report from '@material-symbols/svg-400/rounded/report.svg';
import schedule from '@material-symbols/svg-400/rounded/schedule.svg';
import search from '@material-symbols/svg-400/rounded/search.svg';
import send from '@material-symbols/svg-400/rounded/send.svg';
import sensors from '@material-symbols/svg-400/rounded/sensors.svg';
import share from '@material-symbols/svg-400/rounded/share.svg';
import shopping_bag from '@material-symbols/svg-400/rounded/shopping_bag.svg';
import shopping_cart from '@material-symbols/svg-400/rounded/shopping_cart.svg';
import sms from '@material-symbols/svg-400/rounded/sms.svg';
import star from '@material-symbols/svg-400/rounded/star.svg';
import star_half from '@material-symbols/svg-400/rounded/star_half.svg';
import star_fill from '@material-symbols/svg-400/rounded/star-fill.svg';
import store from '@material-symbols/svg-400/rounded/store.svg';
import store_fill from '@material-symbols/svg-400/rounded/store-fill.svg';
import storefront from '@material-symbols/svg-400/rounded/storefront.svg';
import storefront_fill from '@material-symbols/svg-400/rounded/storefront-fill.svg';
import subscriptions from '@material-symbols/svg-400/rounded/subscriptions.svg';
import sync from '@material-symbols/svg-400/rounded/sync.svg';
import tag from '@material-symbols/svg-400/rounded/tag.svg';
import thumb_up from '@material-symbols/svg-400/rounded/thumb_up.svg';
import trophy from '@material-symbols/svg-400/rounded/trophy.svg';
import tune from '@material-symbols/svg-400/rounded/tune.svg';
import upload from '@material-symbols/svg-400/rounded/upload.svg';
import video_library from '@material-symbols/svg-400/rounded/video_library.svg';
import video_library_fill from '@material-symbols/svg-400/rounded/video_library-fill.svg';
import videocam from '@material-symbols/svg-400/rounded/videocam.svg';
import visibility from '@material-symbols/svg-400/rounded/visibility.svg';
import visibility_off from '@material-symbols/svg-400/rounded/visibility_off.svg';
import volume_off from '@material-symbols/svg-400/rounded/volume_off.svg';
import volunteer_activism from '@material-symbols/svg-400/rounded/volunteer_activism.svg';
import warning from '@material-symbols/svg-400/rounded/warning.svg';
import wifi from '@material-symbols/svg-400/rounded/wifi.svg';
import wifi_off from '@material-symbols/svg-400/rounded/wifi_off.svg';
import work from '@material-symbols/svg-400/rounded/work.svg';
import workspace_premium from '@material-symbols/svg-400/rounded/workspace_premium.svg';
import { addIcons } from 'ionicons';
import { defineCustomElement } from 'ionicons/components/ion-icon.js';

/**
 * The keys are the names that templates depend on, so renaming an import with a shorthand entry
 * renames its icon. `delete` needs a key of its own: the reserved word can't name an import, and
 * the shorthand `delete_` would be registered as "delete-". A new icon needs both an import and an
 * entry. For `close` and `event` the compiler may not notice a lost import, since browsers have
 * globals of these names. Some symbols are here in their filled form only: there is "pause-fill",
 * but no "pause", and the same holds for `add_box`, `call`, `call_end` and `play_arrow`.
 */
const icons = {
  account_balance_wallet,
  add,
  add_box_fill,
  add_business,
  apartment,
  apps,
  archive,
  arrow_back,
  arrow_circle_left,
  arrow_downward,
  arrow_upward,
  assignment,
  bookmark,
  bookmark_add,
  bookmark_remove,
  calendar_month,
  call_fill,
  call_end_fill,
  cameraswitch,
  campaign,
  cancel,
  category,
  celebration,
  chat,
  chat_bubble,
  check,
  check_circle,
  chevron_left,
  chevron_right,
  close,
  comment,
  confirmation_number,
  credit_card,
  delete: delete_,
  description,
  done_all,
  download,
  edit,
  event,
  expand_circle_down,
  expand_circle_up,
  favorite_fill,
  favorite,
  flag,
  format_list_bulleted,
  forum,
  fullscreen,
  fullscreen_exit,
  group_add,
  groups_fill,
  groups,
  help,
  home_fill,
  home,
  hourglass,
  image,
  info,
  inventory_2_fill,
  inventory_2,
  keep_fill,
  keep,
  keyboard_double_arrow_left,
  keyboard_double_arrow_right,
  list,
  list_alt_fill,
  list_alt,
  location_on,
  lock,
  logout,
  mail,
  menu,
  mic,
  mic_off,
  military_tech,
  more_horiz,
  more_vert,
  near_me,
  notifications,
  package_2,
  paid,
  pause_fill,
  payments,
  person,
  person_add,
  person_off,
  phone_disabled,
  photo_camera,
  photo_library,
  play_arrow_fill,
  play_circle_fill,
  play_circle,
  playlist_add,
  playlist_play,
  qr_code,
  qr_code_2,
  qr_code_scanner,
  radio_button_checked,
  radio_button_unchecked,
  receipt_long,
  redeem,
  refresh,
  remove,
  report,
  schedule,
  search,
  send,
  sensors,
  share,
  shopping_bag,
  shopping_cart,
  sms,
  star_fill,
  star,
  star_half,
  store_fill,
  store,
  storefront_fill,
  storefront,
  subscriptions,
  sync,
  tag,
  thumb_up,
  trophy,
  tune,
  upload,
  video_library_fill,
  video_library,
  videocam,
  visibility,
  visibility_off,
  volume_off,
  volunteer_activism,
  warning,
  wifi,
  wifi_off,
  work,
  workspace_premium,
};

/** Makes the icons known to `<ion-icon name="…">`, which takes hyphens only: `shopping_cart` is "shopping-cart". */
export function registerIcons(): void {
  // The tag and the names are registered separately, and an icon needs both: without this call,
  // `ion-icon` stays an unknown element that draws nothing, whatever names are known. The
  // definition belongs to the window, not to Angular, so it outlasts a `TestBed` and can't be
  // taken back. Browsers refuse to define the same tag twice, but this function of Ionicons first
  // looks whether the tag is there. That matters in tests, where `prepareOverlays` calls
  // `registerIcons` each time it runs, while files of tests share one window.
  defineCustomElement();
  // Builds one object from name to data URL and hands it over in a single call. For example, the
  // key `keyboard_double_arrow_left` becomes "keyboard-double-arrow-left"; `replaceAll` is needed,
  // as `replace` with a text would change the first underscore only and give
  // "keyboard-double_arrow_left". The digit in `inventory_2_fill` stays, which gives
  // "inventory-2-fill". No two entries can end up with the same name, since the keys are plain
  // identifiers and so contain no hyphens before the change. The markup follows the comma as it
  // is, neither in base64 nor percent-encoded, and ";utf8," in the prefix announces it as plain
  // text.
  addIcons(
    Object.fromEntries(
      Object.entries(icons).map(([name, markup]) => [name.replaceAll('_', '-'), `data:image/svg+xml;utf8,${markup}`]),
    ),
  );
}
