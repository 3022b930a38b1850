import { common } from './common.ts';
import { credentail } from './credentail.ts';
import { marketplace } from './marketplace.ts';
import { user } from './user.ts';

export const resources = [common, credentail, marketplace, user];
