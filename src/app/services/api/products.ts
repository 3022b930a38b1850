import { CategoryModel } from '../../models/category.model';
import { PostModel } from '../../models/post.model';
import { NewProduct, ProductModel, ProductQAndA, TypedProduct } from '../../models/product.model';
import { bare, neverTwice, path, repeatable, RestClient } from '../rest-client';

export const productOperations = (client: RestClient) => ({
  // For merchants: the products of a store.
  GetStoreProducts: (communityID: number) => client.get<ProductModel[]>(path`Store/GetStoreProducts/${communityID}`),
  InsertProduct: (prd: TypedProduct<NewProduct>) =>
    client.post<ProductModel>(path`Store/InsertProduct`, prd, neverTwice),
  EditProduct: (prd: TypedProduct<ProductModel>) => client.post(path`Store/EditProduct`, prd, repeatable),
  DeleteMainProduct: (prd: ProductModel) => client.post(path`Store/DeleteMainProduct`, prd, neverTwice),
  /** Removes the product from the live sale with this `liveSessionID`. */
  DeleteProduct: (prd: ProductModel) => client.post(path`Store/DeleteProduct`, prd, neverTwice),
  /** If `isCurrentProduct` is true, the audience of the live sale sees the product. Otherwise it is hidden again. */
  SetCurrentProduct: (prd: ProductModel) => client.post<ProductModel>(path`Store/SetCurrentProduct`, prd, repeatable),
  UploadProductImage: (selectedImageFile: File) => client.cdn.post(path`api/UploadProductImage`, selectedImageFile),

  GetBestSellingProducts: (countryId: number) =>
    client.get<ProductModel[]>(path`Home/GetBestSellingProducts/${countryId}`),
  GetRandomProducts: (count: number, countryId: number, pageNum: number) =>
    client.get<ProductModel[]>(path`Home/GetRandomProducts/${count}/${countryId}/${pageNum}`),
  GetProductsPromotions: (countryId: number, pageNum: number) =>
    client.get<ProductModel[]>(path`Home/GetProductsPromotions/${countryId}/${pageNum}`),
  GetBestSellingProductsByCommunityID: (CommunityID: number) =>
    client.get<ProductModel[]>(path`Store/GetBestSellingProductsByCommunityID/${CommunityID}`),
  GetNewAtStore: (CommunityID: number) => client.get<ProductModel[]>(path`Store/GetNewAtStore/${CommunityID}`),
  /** A list with the product as its only row. */
  GetProductdetail: (productId: number) => client.get<ProductModel[]>(path`Home/GetProductdetail/${productId}`),

  GetProductQuestions: (product_id: number, channel_id: number) =>
    client.get<ProductQAndA[]>(path`Store/GetProductQuestions/${product_id}/${channel_id}`, bare),
  /** At most two questions, and the number of all. The status is "warning" if there are none. */
  GetTop2ProductQuestions: (product_id: number, channel_id: number) =>
    client.get<[questions: ProductQAndA[], total: number]>(
      path`Store/GetTop2ProductQuestions/${product_id}/${channel_id}`,
      bare,
    ),
  InsertProductQuestions: (obj: ProductQAndA) => client.post(path`Store/InsertProductQuestions`, obj, neverTwice),

  GetMarketplaceCategories: () => client.get<CategoryModel[]>(path`Marketplace/GetMarketplaceCategories`),
  /** Pages count from 0, and a row may come again on a later one. */
  GetProductsByCategoryId: (categoryId: number, count: number, countryId: number, pageNum: number, typeId: number) =>
    client.get<ProductModel[]>(
      path`Marketplace/GetProductsByCategoryId/${categoryId}/${count}/${countryId}/${pageNum}/${typeId}`,
    ),
  /** Posts of the stores that the member follows. Pages count from 1. */
  GetMarketPlaceTimeline: (
    id: number,
    page: number,
    typeID: number,
    categoryID: number,
    countryID: number,
    pagesize: number,
  ) =>
    client.get<PostModel[]>(
      path`Marketplace/GetSubscribedTimeline/${id}/${page}/${typeID}/${categoryID}/${countryID}/${pagesize}`,
    ),
  GetExplorePostMarketPlace: (id: number, page: number, typeID: number, categoryID: number, countryID: number) =>
    client.get<PostModel[]>(path`Marketplace/GetPublicTimeline/${id}/${page}/${typeID}/${categoryID}/${countryID}`),
});
