import {useQueries} from '@tanstack/react-query';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {useNoticeBoard} from '../core/messages/useNoticeBoard';
import {queryClient} from '../core/servers/queries';
import {PopularCategories} from '../core/shop/PopularCategories';
import type {Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {useReselling} from '../core/shop/usePriceRole';
import {usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {accepted} from '../core/ui/useAction';
import {SectionTitle} from './productParts';
import {askContent, askSuggestions} from './requests';
import {linesOf, shelves} from './shelves';
import {shopHead} from './shopHead';

/** How long a pull leaves the third part as it is, in ms. */
const KEEPS = 300_000;
const content = (part: 1 | 2 | 3) => ({queryKey: ['shopHome', part], queryFn: () => askContent(part)});

/** The sections come in three parts, each after the one before; the last one also brings the first suggestions. */
async function firstPage() {
  accepted(await queryClient.fetchQuery(content(1)));
  accepted(await queryClient.fetchQuery(content(2)));
  const {justforyou} = await queryClient.fetchQuery({...content(3), staleTime: KEEPS});
  return (justforyou ?? []) as Product[];
}

/** The shop's front. */
export function KivoShopMainScreen() {
  const reselling = useReselling();
  useNoticeBoard('reseller');
  const parts = useQueries({queries: ([1, 2, 3] as const).map(part => ({...content(part), enabled: false}))});
  const list = usePagedList<Product>({
    key: ['products', 'forYou'],
    page: last => (last ? askSuggestions(last) : firstPage()),
    rowsToGoOn: 8,
  });
  // Guests see resellers' prices; members whose standing can't be had see customers'.
  const role = reselling.role ?? (reselling.failed ? 0 : undefined);
  const sections = shelves.flatMap(shelf => {
    const {data} = parts[shelf.part - 1];
    return linesOf(shelf, data?.[shelf.rows], role, !data && list.busy);
  });
  const refresh = () => {
    void list.reload();
    void reselling.reload();
  };
  return (
    <Page still>
      <ProductGrid
        list={list}
        role={role}
        onRefresh={refresh}
        head={[
          ...shopHead(reselling),
          ...sections,
          <PopularCategories key="categories" />,
          <SectionTitle key="forYou" title="আপনার প্রয়োজনীয় আরো পণ্য" />,
        ]}
      />
      <TutorialCommonScreen data="resellerUserTutorials" />
    </Page>
  );
}
