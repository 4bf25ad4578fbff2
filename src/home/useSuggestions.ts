import type {QueryKey} from '@tanstack/react-query';
import {useRef} from 'react';
import {unusable} from '../core/servers/servers';
import type {Product} from '../core/shop/ProductCard';
import {heldRows, usePagedList} from '../core/ui/List';
import {moreSuggestions} from './requests';

/** Endless suggestions. The server chooses each page anew: one that brings nothing new isn't the last. */
export function useSuggestions(key: QueryKey, firstPage: () => Promise<Product[]>) {
  /** When a page last brought nothing new. */
  const spent = useRef(0);
  const list = usePagedList<Product>({
    key,
    async page(last) {
      if (!last) return firstPage();
      spent.current = 0;
      const rows = await moreSuggestions();
      const held = new Set(heldRows<Product>(key)?.map(({id}) => id));
      if (rows.some(({id}) => !held.has(id))) return rows;
      spent.current = Date.now();
      throw unusable('No new suggestions');
    },
    rowsToGoOn: 8,
  });
  /** The end also counts as reached when its loading row goes: only who comes back to it later has it ask again. */
  const more = () => (list.failed && spent.current && Date.now() - spent.current > 1000 ? list.again() : list.more());
  return {...list, more};
}
