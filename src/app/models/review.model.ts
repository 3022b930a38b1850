export interface ReviewImagesModel {
  url: string;
  /** False for a picture that was removed while editing. */
  is_active?: boolean;
}

/** A review of a product, or of a store when it names no product. */
export interface ReviewModel {
  id?: number;
  member_id: number;
  channel_id: number;
  product_id?: number;
  /** The item of the order that the review is about. */
  po_item_id?: number;
  /** 1 to 5. */
  rating: number;
  /** At most 500 characters. */
  review: string;
  /** At most six. */
  review_images: ReviewImagesModel[] | null;
  member_name?: string;
  profile_image?: string;
  date_created?: string;
}

export interface ReviewsPercentage {
  postive_reviews: number;
}
