/*
 * Fetches the picture and has the browser download it through a link that is never put on the
 * page. A failure on the way ends in a toast.
 */
import {tell} from '../ui/ask';
import {toast} from '../ui/toast';
import {failureText} from '../ui/useAction';

export async function FileDownload(url: string, message = 'কিভো ফোল্ডার এ ডাউনলোড হয়েছে') {
  try {
    const link = document.createElement('a');
    // Browsers heed a link's download name only for their own site's addresses, so the bytes go
    // through a blob URL.
    link.href = URL.createObjectURL(await (await fetch(url)).blob());
    // One that was drawn here has no name.
    link.download = url.startsWith('data:') ? 'kivo.png' : url.slice(url.lastIndexOf('/') + 1);
    link.click();
    URL.revokeObjectURL(link.href);
    await tell({title: message});
  } catch {
    toast.fail(failureText());
  }
}
