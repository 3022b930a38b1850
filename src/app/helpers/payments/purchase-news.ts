import { MemberCartItem } from '../../models/cart.model';

interface Buyer {
  readonly memberID: number;
  readonly name: string;
}

/** How the news of a sold product begins, for those who only know its name. */
export const boughtBy = (productName: string) => `${productName} has been purchased by `;

/** What the room of a live sale hears when less of a product is left. For a variant it names the product it belongs to. */
export function quantityNews(line: MemberCartItem, buyer: Buyer) {
  return {
    ...purchase(line, buyer),
    productId: line.productParentID,
    event: 'changeQuantity',
    description: boughtBy(line.product?.name ?? '') + buyer.name,
  };
}

/** What it hears of the purchase itself. The buyer reads a text of their own. */
export function purchaseNews(line: MemberCartItem, buyer: Buyer) {
  const bought = `${line.quantity} ${line.product?.name ?? ''}`;
  return {
    ...purchase(line, buyer),
    sessionId: line.session_id,
    productId: line.product_id,
    event: 'buy',
    description: `${buyer.name} has bought ${bought}`,
    current_user_description: ` You bought ${bought}`,
  };
}

const purchase = ({ quantity, communityId, communityName }: MemberCartItem, { memberID }: Buyer) => ({
  createdAt: String(Date.now()),
  quantity,
  storeId: communityId,
  storeName: communityName,
  memberId: memberID,
});
