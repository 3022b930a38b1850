import { CategoryModel } from '../../models/category.model';
import { path, RestClient } from '../rest-client';

export const productOperations = ({ authorised }: RestClient) => ({
  GetMarketplaceCategories: () => authorised.get<CategoryModel[]>(path`Marketplace/GetMarketplaceCategories`),
});
