/** A product of a store or a live sale. */
export interface ProductModel {
  /** For a variant, the variant's own product id. */
  id: number;
  /** The product that a variant belongs to. */
  parentID?: number;
  name: string;
  description?: string;
  code?: string;
  brand?: string;
  /** Of one unit. */
  price: number;
  /** Before a reduction. */
  original_price?: number;
  currency?: string;
  /** The average. */
  rating?: number;
  image: string;
  size?: string;
  color?: string;
  /** The units offered, sold ones included. */
  quantity?: number;
  usedQuantity?: number;
  /** The units left in a live sale. */
  totalQuantity?: number;
  /** JSON text of a list of `ProductVariant`. */
  variantsJson?: string;
  /** The variants are told apart by `product_identifier` instead of by `color`. */
  is_live_commerce_prd?: boolean;
  /** The store. */
  communityID: number;
  storeName?: string;
  storeLogo?: string;
  /** Empty for a product of the store. */
  liveSessionID?: string;
  /** The one that the merchant shows to the audience of the live sale now. */
  isCurrentProduct?: boolean;
}

export interface ProductVariant extends ProductModel {
  product_identifier?: string;
  ProductImages?: { url: string }[];
}

/** A product as a merchant adds it. */
export type NewProduct = Omit<ProductModel, 'id'>;

/** A product as the merchant's form sends it: its numbers may be texts. */
export type TypedProduct<Product extends NewProduct> = Omit<Product, 'price' | 'quantity'> & {
  price: number | string;
  quantity?: number | string;
};

/** A question about a product. */
export interface ProductQAndA {
  member_id: number;
  channel_id: number;
  product_id: number;
  question: string;
  /** Empty while nobody has answered. */
  answer: string;
  is_active: boolean;
  is_deleted: boolean;
  answer_given_in?: string;
  date_created?: string;
  member_name?: string;
}
