import { accounts } from './accounts.ts';
import { common } from './common.ts';
import { credentail } from './credentail.ts';
import { golive } from './golive.ts';
import { marketplace } from './marketplace.ts';
import { verification } from './verification.ts';

export const resources = [accounts, common, credentail, golive, marketplace, verification];
