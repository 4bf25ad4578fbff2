import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {PagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {EventBlog} from './EventBlog';
import {useClubList} from './records';
import type {ClubBlog} from './requests';

const card = (blog: ClubBlog) => <EventBlog blog={blog} from="admin" />;

/** The club's blog, for the staff. */
export function BlogAdmin() {
  const list = useClubList('blogs');
  useReturn(list.renew);
  return (
    <Page still title="All Blogs">
      <PagedList
        list={list}
        row={card}
        empty="এখনো কোনো ব্লগ নেই।"
        ListHeaderComponent={<Button caption="Add Blog" color={colors.primary} onPress={() => openRoute('AddBlog')} />}
      />
    </Page>
  );
}
