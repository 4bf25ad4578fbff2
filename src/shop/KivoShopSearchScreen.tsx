/*
 * Takes a search text, offers words for it, and opens the results for either the typed text or a
 * pressed word. useSearch gives two values: the box for the field and asked, the text that the
 * words are requested for.
 */
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Field} from '../core/ui/Field';
import {List} from '../core/ui/List';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {useSearch} from '../core/ui/useSearch';
import {askWords} from './requests';

/** Where people type what they look for. Members are told what it may mean. */
export function KivoShopSearchScreen({ptype}: {ptype?: string}) {
  const {asked, box} = useSearch(2);
  // An empty search asks nothing, and neither does a guest's, for whom user is null.
  const {data: words = []} = useLoad(['shopWords', asked], () => askWords(asked), {enabled: useUser() !== null && asked !== ''});
  // Uses what stands in the field at that moment, not asked.
  const find = () => openRoute('KivoShopProductSearchScreen', {searchitem: box.value});
  return (
    <Page still>
      <List
        data={asked ? words : []}
        keyExtractor={(word, place) => `${place} ${word}`}
        ListHeaderComponent={<Field label="প্রোডাক্ট সার্চ" {...box} onSubmit={find} end={{icon: 'search', label: 'সার্চ', onPress: find}} />}
        renderItem={({item}) => (
          <MenuRow title={item} icon="search-outline" onPress={() => openRoute('KivoShopProductSearchScreen', {searchitem: item, ptype})} />
        )}
      />
    </Page>
  );
}
