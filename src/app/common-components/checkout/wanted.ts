import { MemberCart, MemberCartItem } from '../../models/cart.model';
import { RoomVoice } from '../../models/live-socket-message.model';

/** What is bought: the line of a purchase at once, one line of the member's cart, or all of it. */
export interface Wanted {
  readonly Cart: () => MemberCart | undefined;
  readonly CartItem: () => Pick<MemberCartItem, 'id'> | undefined;
  readonly room: () => RoomVoice | undefined;
  /** Hears when the line of a purchase at once may not be right any more. */
  readonly outdated?: { emit: () => void };
  /** Whether the member looks at the checkout, and not at a page that covers it. */
  readonly isHere?: () => boolean;
  /** The sheet around the checkout. It closes when the payment goes on elsewhere. */
  readonly sheet?: { dismiss: () => unknown } | null;
}
