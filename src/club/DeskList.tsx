/*
 * Frames a list page for staff: a title, a button to a new entry above the rows, and a renewal of
 * the list on return. The list's name also fixes the row type through `RowOf`, so a row function
 * made for another list doesn't compile.
 */
import type {ReactElement} from 'react';
import type {FlatListProps} from 'react-native';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {PagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {useClubList} from './records';
import type {ListName, RowOf} from './requests';

/**
 * What `DeskList` doesn't take out itself, namely `row`, `empty` and the two column settings, goes
 * on to `PagedList` through `rest`.
 */
type Props<Name extends ListName> = {
  title: string;
  of: Name;
  row: (row: RowOf<Name>) => ReactElement;
  empty: string;
  /** The way to a new one. */
  add: {caption: string; to: PlainRoute};
} & Pick<FlatListProps<RowOf<Name>>, 'numColumns' | 'columnWrapperStyle'>;

/** What staff have entered, and the way to more of it. */
export function DeskList<Name extends ListName>({title, of, add: {caption, to}, ...rest}: Props<Name>) {
  const list = useClubList(of);
  useReturn(list.renew);
  return (
    <Page still title={title}>
      <PagedList
        list={list}
        ListHeaderComponent={<Button caption={caption} color={colors.primary} onPress={() => openRoute(to)} />}
        {...rest}
      />
    </Page>
  );
}
