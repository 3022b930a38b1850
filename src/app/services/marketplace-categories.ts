import { computed, inject } from '@angular/core';
import { Observable, of, tap } from 'rxjs';

import { unlessRefused } from '../helpers/accepted';
import { parseJson } from '../helpers/parse-json';
import { CategoryModel } from '../models/category.model';
import { Reply } from '../models/reply.model';
import { ApiService } from './api.service';
import { loadedList } from './lists/loaded-list';

const KEPT = 'marketplace_parent_categories';

/** Asks for the categories of the marketplace, and keeps them for the rest of the run. */
export function fetchCategories(api: ApiService): Observable<Reply<CategoryModel[]>> {
  return api.GetMarketplaceCategories().pipe(
    tap(({ status, data }) => {
      if (status === 'success' && data.length) sessionStorage.setItem(KEPT, JSON.stringify(data));
    }),
  );
}

/** The categories of the marketplace, as a `loadedList` of all. They are asked for only when none are kept. */
export function marketplaceCategories() {
  const api = inject(ApiService);
  const all = loadedList(
    () => KEPT,
    (name) => {
      const kept = parseJson(sessionStorage.getItem(name));
      const rows = (Array.isArray(kept) ? kept : []) as (CategoryModel | null)[];
      const data = rows.filter((row) => row !== null);
      return data.length ? of({ status: 'success', message: '', data }) : fetchCategories(api).pipe(unlessRefused());
    },
  );
  return {
    ...all,
    main: computed(() => all.rows().filter(({ parentId }) => !Number(parentId))),
    below: (id: number) => all.rows().filter(({ parentId }) => !!id && Number(parentId) === id),
  };
}
