import { cart } from './cart.ts';
import { common } from './common.ts';
import { credentail } from './credentail.ts';
import { marketplace } from './marketplace.ts';
import { orderOperations } from './orders.ts';
import { payments } from './payments.ts';
import { products } from './products.ts';
import { user } from './user.ts';
import { wallet } from './wallet.ts';

export const resources = [cart, common, credentail, marketplace, orderOperations, payments, products, user, wallet];
