import {useState} from 'react';
import type {usePagedList} from '../core/ui/List';

/** So many rows come at a time. */
export const PAGE = 20;

/** A search by name among the rows that a list holds: what it shows then, and the box to type in. */
export function useNameSearch<Row>(list: ReturnType<typeof usePagedList<Row>>, nameOf: (row: Row) => string | null | undefined) {
  const [text, setText] = useState('');
  const wanted = text.toLowerCase();
  const rows = wanted ? list.rows?.filter(row => nameOf(row)?.toLowerCase().includes(wanted)) : list.rows;
  // A short result would be at its end at once, and page after page would come.
  const more = rows && rows.length < PAGE ? () => undefined : list.more;
  return {
    found: {...list, rows, more},
    box: {label: 'Search', quietLabel: true, icon: 'search-outline', value: text, onChange: setText} as const,
  };
}
