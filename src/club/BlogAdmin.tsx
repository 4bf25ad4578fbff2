/*
 * Gives `DeskList` the blogs, the admin card with its Update and Delete buttons, and the way to
 * AddBlog.
 */
import {DeskList} from './DeskList';
import {EventBlog} from './EventBlog';
import type {ClubBlog} from './requests';

const card = (blog: ClubBlog) => <EventBlog blog={blog} from="admin" />;

/** The club's blog, for the staff. */
export const BlogAdmin = () => (
  <DeskList title="All Blogs" of="blogs" row={card} empty="এখনো কোনো ব্লগ নেই।" add={{caption: 'Add Blog', to: 'AddBlog'}} />
);
