import { accounts } from './accounts.ts';
import { common } from './common.ts';
import { credentail } from './credentail.ts';
import { marketplace } from './marketplace.ts';
import { notifications } from './notifications.ts';
import { user } from './user.ts';

export const resources = [accounts, common, credentail, marketplace, notifications, user];
