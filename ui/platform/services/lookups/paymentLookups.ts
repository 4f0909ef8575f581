/*
 * Sends each search through `readPage`, which builds the query from a table of names and reduces
 * the answer to `items` and `total`. The services supply the path and return the items under a
 * name of their own.
 */
import { type ListSearch, readList, toListQuery, USUAL_NAMES } from './searchList';

/* This file loads the bank accounts, banks and vendors for lookups about payments. */

type Id = number | string;

export interface DirectDepositAccount {
  id: Id;
  name?: string;
  full_name?: string;
  first_name?: string;
  last_name?: string;
  account_type?: string;
  routing_number?: string;
  account_num?: string;
}

export interface ReceivingBank {
  id: Id;
  name: string;
}

export interface Vendor extends ReceivingBank {
  payee?: string;
  vendor_code?: string;
}

interface Answer<Row> {
  items?: Row[] | null;
  _total_count?: number;
  _page?: { total?: number };
}

/**
 * Maps the request's parameter to the search's field, so `countryId: 'CAN'` is sent as
 * `country_id=CAN`.
 */
const NAMES = { ...USUAL_NAMES, country_id: 'countryId' };

async function readPage<Row>(path: string, search?: ListSearch, names = NAMES) {
  const answer = await readList<Answer<Row>>(path, toListQuery(search, { names }));
  // A total in `_page` wins, even if it is 0. If both counts are missing, `total` is `undefined`.
  return { items: answer.items ?? [], total: answer._page?.total ?? answer._total_count };
}

export const DirectDepositBankAccountService = {
  async getAccounts(search?: ListSearch) {
    const path = '/ui/lookup/direct-deposit-bank-accounts';
    const { items, total } = await readPage<DirectDepositAccount>(path, search);
    return { bankAccounts: items, total };
  },
};

export const ReceivingBankService = {
  async getBanks(search?: ListSearch) {
    const { items, total } = await readPage<ReceivingBank>('/ui/lookup/bank-accounts', search);
    return { banks: items, total };
  },
};

export const VendorLookupService = {
  async getVendors(search?: ListSearch) {
    // Only vendors can be narrowed by these two. A search for banks drops `hr_enabled`, because
    // `NAMES` doesn't list it.
    const names = { ...NAMES, pr_enabled: 'pr_enabled', hr_enabled: 'hr_enabled' };
    const { items, total } = await readPage<Vendor>('/ui/lookup/vendors', search, names);
    return { vendors: items, total };
  },
};
