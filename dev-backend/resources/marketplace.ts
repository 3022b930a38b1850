import type { CategoryModel } from '../../src/app/models/category.model.ts';
import { openOperation, success } from '../operation.ts';

const categories: CategoryModel[] = [
  { id: 1, name: 'Fashion' },
  { id: 2, name: 'Electronics' },
  { id: 3, name: 'Home & Kitchen' },
  { id: 4, name: 'Beauty' },
  { id: 11, name: 'Sneakers', parentId: 1 },
  { id: 12, name: 'Handbags', parentId: 1 },
  { id: 21, name: 'Headphones', parentId: 2 },
];

export const marketplace = [openOperation('GET Marketplace/GetMarketplaceCategories', () => success(categories))];
