import { MemberCartItem } from '../../models/cart.model';

interface Buyer {
  readonly memberID: number;
  readonly name: string;
}

/** How a message about a sold product begins. Some messages have no id of the product: the app finds it by this text. */
export const boughtBy = (productName: string) => `${productName} has been purchased by `;

/** Tells the room of a live sale that less of a product is left. For a variant, `productId` is the product it belongs to. */
export function quantityNews(line: MemberCartItem, buyer: Buyer) {
  return {
    ...purchase(line, buyer),
    productId: line.productParentID,
    event: 'changeQuantity',
    description: boughtBy(line.product?.name ?? '') + buyer.name,
  };
}

/** Tells the room of a live sale who has bought what. The buyer reads `current_user_description` instead. */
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
