import { Component, computed, effect, inject, input, signal, untracked, viewChild } from '@angular/core';
import { IonButton, IonSpinner } from '@ionic/angular';
import { firstValueFrom, map, Observable } from 'rxjs';

import { GlobalConstants } from '../../../../environments/environment';
import { CheckoutComponent } from '../../../common-components/checkout/checkout.component';
import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../common-components/list-state.component';
import { noneIfRefused, Refusal, unlessRefused } from '../../../helpers/accepted';
import { boughtBy, purchaseNews, quantityNews } from '../../../helpers/payments/purchase-news';
import { MemberCart, MemberCartItem } from '../../../models/cart.model';
import { LiveSessionModel } from '../../../models/live-session.model';
import { RoomVoice } from '../../../models/live-socket-message.model';
import { ProductModel } from '../../../models/product.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedList } from '../../../services/lists/loaded-list';
import { loadedValue } from '../../../services/lists/loaded-value';
import { MemberSession } from '../../../services/member-session';
import { NotificationService } from '../../../services/notification.service';
import { oneAtATime } from '../../../services/one-at-a-time';
import { injectOverlay } from '../../../services/overlays';
import { PaymentPages } from '../../../services/payments/payment-pages';
import { sentOnce } from '../../../services/sent-once';
import { SharedService } from '../../../services/shared.service';
import { Sheets } from '../../../services/sheets';
import { SheetFrameComponent } from '../sheet-frame.component';
import { AddedToCartComponent } from './added-to-cart.component';
import { cartLine, directCart, Seller, spokenLine } from './cart-line';
import { OpinionsComponent } from './opinions.component';
import { productChoice } from './product-choice';
import { ProductPanelComponent } from './product-panel.component';
import { ProductVariantsComponent } from './product-variants.component';

/** Milliseconds for a look into the cart before something is added to it. */
const PATIENCE = 2000;

/** The live sale in which a product is bought, and its room, which hears of it. */
export interface LiveSale {
  readonly session: Pick<LiveSessionModel, 'id' | 'session_id' | 'community_id' | 'community_name'>;
  readonly room?: RoomVoice;
}

/** One product with all that can be chosen, which goes into the cart or is paid for at once. */
@Component({
  selector: 'app-buy-product',
  imports: [
    AddedToCartComponent,
    CheckoutComponent,
    EmptyStateComponent,
    IonButton,
    IonSpinner,
    ListStateComponent,
    OpinionsComponent,
    ProductPanelComponent,
    ProductVariantsComponent,
    SheetFrameComponent,
  ],
  templateUrl: './buy-product.component.html',
  styleUrl: './buy-product.component.scss',
})
export class BuyProductComponent {
  /** The product, as a list has it. The sheet loads the rest. */
  readonly purchaseProduct = input.required<ProductModel>();
  readonly sale = input<LiveSale>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly pages = inject(PaymentPages);
  private readonly session = inject(MemberSession);
  private readonly shared = inject(SharedService);
  protected readonly sheet = injectOverlay();

  protected readonly step = signal<'product' | 'refused' | 'added' | 'checkout'>('product');
  protected readonly sending = oneAtATime();

  protected readonly detail = loadedList(
    () => this.purchaseProduct().id,
    (id) => this.api.GetProductdetail(id).pipe(unlessRefused()),
  );
  protected readonly product = computed(() => this.detail.rows()[0]);
  protected readonly country = loadedValue(
    () => this.sale()?.session.community_id ?? this.purchaseProduct().communityID,
    (id) => this.authentication.GetCountryByCommunityID(id),
  );
  protected readonly seller = computed((): Seller => {
    const { communityID, storeName = '' } = this.purchaseProduct();
    const session = this.sale()?.session;
    const country = this.country();
    return {
      channelID: session?.community_id ?? communityID,
      storeName: session?.community_name ?? storeName,
      currency: country?.currency ?? this.product()?.currency ?? '',
      countryID: country?.id ?? 0,
      session,
    };
  });

  protected readonly choice = productChoice(this.product);
  protected readonly refusal = signal('');
  /** The line that was put into the cart, whatever the member has chosen since then. */
  protected readonly added = signal<MemberCartItem | undefined>(undefined);
  /** On iOS only: the line as the back end has stored it for the payment page. */
  private readonly kept = signal<MemberCartItem | undefined>(undefined);
  /** What is bought at once: the stored line on iOS, elsewhere one that follows the product, whose price may still change. */
  protected readonly cart = computed((): MemberCart => {
    const cart = directCart(this.authentication.memberID, this.line(), this.seller());
    const kept = this.kept();
    // The store's country may come only after the line was stored.
    const country_id = this.country()?.id ?? kept?.country_id;
    return kept ? { ...cart, memberCart: { ...kept, country_id } } : cart;
  });

  /** The cart before the first try. When a try gets no answer, only lines that are not in here can be the new one. */
  private before?: readonly MemberCartItem[];
  private last?: MemberCartItem;
  private arrived?: MemberCartItem | undefined;
  private readonly add = sentOnce(async () => {
    const { last, before = [] } = this;
    const isNew = ({ id }: MemberCartItem) => before.every((line) => line.id !== id);
    const lines = (await firstValueFrom(this.linesInCart())).filter(isNew);
    const line = lines.find(
      ({ product_id, quantity }) => product_id === last?.product_id && quantity === last.quantity,
    );
    this.arrived = line && last && complete(last, line);
    return !!line;
  });

  /** The variant that is bought at once. */
  private bought: number | undefined;
  private readonly payment = viewChild(CheckoutComponent);

  constructor() {
    effect(() => {
      if (!this.payment()?.checkout.isOpen()) return;
      const isThere = this.choice.shown()?.id === this.bought && this.choice.stock() > 0;
      if (!isThere) untracked(() => this.refuse(0));
    });
  }

  protected addItem(): void {
    void this.sending.run(async () => {
      const memberCart = this.line();
      const spoken = spokenLine(memberCart, this.seller());
      const { memberID: member_id } = this.authentication;
      // If the cart can't be loaded, the line is sent all the same.
      this.before ??= (await this.session.within(PATIENCE, firstValueFrom(this.linesInCart()))) ?? [];
      this.last = memberCart;
      const cart = { member_id, member_comment: ' ', is_active: true, memberCart };
      const line = await this.add(() => stored(memberCart, this.api.AddCartItem(cart)));
      if (typeof line === 'number') {
        this.refuse(line);
        return;
      }
      this.added.set(line ?? this.arrived);
      this.step.set('added');
      this.tellOfPurchase(spoken);
    });
  }

  protected buyNow(): void {
    // The checkout needs the store's country, and takes it as soon as it arrives.
    if (this.country.failed()) this.country.reload();
    void this.sending.run(async () => {
      if (this.pages.areNeeded) await this.keepForPage(this.cart());
      this.bought = this.choice.shown()?.id;
      this.step.set('checkout');
    });
  }

  /** A payment was refused: the product may cost more now, be sold out or not be sold any more. */
  protected lookAgain(): void {
    this.api.GetProductdetail(this.purchaseProduct().id).subscribe({
      next: ({ status, data }) => {
        if (status === 'success' && data.length) this.detail.set(data);
        // Not if the member has paid at another try meanwhile.
        else if (this.payment()?.checkout.isOpen()) this.refuse(0);
      },
      error: () => undefined,
    });
  }

  /** After a shortage the member may want fewer, unless the product is not sold any more. */
  protected chooseAgain(): void {
    void this.sending.run(async () => {
      const { status, data } = await firstValueFrom(this.api.GetProductdetail(this.purchaseProduct().id));
      if (status !== 'success' || !data.length) {
        this.sheet.close();
        return;
      }
      this.detail.set(data);
      this.step.set('product');
    });
  }

  private refuse(left: number): void {
    this.refusal.set(shortage(left));
    this.step.set('refused');
  }

  private line(): MemberCartItem {
    const product = { ...this.choice.shown(), brand: this.product()?.brand } as ProductModel;
    return cartLine(product, this.choice.quantity(), this.seller());
  }

  private linesInCart(): Observable<MemberCartItem[]> {
    return this.api.GetMemberCartItems(this.authentication.memberID, 0).pipe(
      noneIfRefused(),
      map(({ data }) => data ?? []),
    );
  }

  /** Stores the line in the back end, where the payment page reads what is bought. */
  private async keepForPage(cart: MemberCart): Promise<void> {
    const memberCart = this.line();
    const line = await stored(memberCart, this.api.AddMemberCartIosItem({ ...cart, memberCart }));
    if (typeof line === 'number') throw new Refusal(shortage(line));
    this.kept.set({ ...line, session_id: cart.memberCart.session_id });
    this.shared.emitValue(GlobalConstants.puchasesCount);
  }

  private tellOfPurchase(line: MemberCartItem): void {
    const sale = this.sale();
    if (!sale) this.shared.quantityUpdateValue(line);
    this.shared.getNotifications();
    GlobalConstants.puchasesCount++;
    const { memberID, memberName: name } = this.authentication;
    const product_name = line.product?.name ?? '';
    sale?.room?.say('buy', { ...purchaseNews(line, { memberID, name }), product_name });
    sale?.room?.say('changeQuantity', {
      ...quantityNews(line, { memberID, name }),
      current_user_description: `${boughtBy(product_name)}you`,
    });
    this.shared.emitValue(GlobalConstants.puchasesCount);
  }
}

/** Lets the member choose colour, size and quantity, and buy at once or put it into the cart. */
export async function buyProduct(sheets: Sheets, purchaseProduct: ProductModel, sale?: LiveSale): Promise<void> {
  await sheets.open(BuyProductComponent, { purchaseProduct, sale }, { label: 'Confirm Order' });
}

/**
 * Sends a line, and answers it as it was stored, at the price of the back end. When too few units are left, it answers how
 * many.
 */
async function stored(
  line: MemberCartItem,
  request: Observable<Reply<MemberCartItem>>,
): Promise<MemberCartItem | number> {
  const { status, data, message } = await firstValueFrom(request);
  if (status === 'warning') return data.quantity;
  if (status !== 'success') throw new Refusal(message);
  return complete(line, data);
}

/** The back end may leave out the product. */
const complete = (line: MemberCartItem, kept: MemberCartItem): MemberCartItem => ({
  ...line,
  ...kept,
  product: kept.product ?? line.product,
});

const shortage = (left: number) =>
  left > 0 ? `Your ordered quantity is not available. Only ${left} is avaiable in stock.` : 'Item is sold out.';
