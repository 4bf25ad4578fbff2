import type {Row} from '../servers/lists';
import {loadOnce} from '../servers/queries';
import {second, unusable} from '../servers/servers';
import type {Option} from '../ui/Choice';

/** A category of what members and outlets offer near one another. `type` is its level: 0 the uppermost, then `cat` names the one above, then `subCat`. */
type Category = Row & {name: string; type: number; cat?: number; subCat?: number};

async function askCategories() {
  const {data} = await second.get<Category[]>('/api/scategory');
  if (!Array.isArray(data)) throw unusable('No categories');
  return data;
}

const parents = [undefined, 'cat', 'subCat'] as const;

/** The categories of a level to choose from, below the one that was chosen above. */
export async function categories(level: 0 | 1 | 2, above?: unknown): Promise<Option<number>[]> {
  const parent = parents[level];
  return (await loadOnce(['categories'], askCategories))
    .filter(row => Number(row.type) === level && (!parent || Number(row[parent]) === Number(above)))
    .map(({id, name}) => ({value: id, label: name}));
}
