import {Text} from 'react-native';
import {Page} from '../core/ui/Page';
import {type} from '../core/ui/tokens';

export const UploadPlaceholder = () => (
  <Page>
    <Text style={type.body}>This is MultipleImageUpload</Text>
  </Page>
);
