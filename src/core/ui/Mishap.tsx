import {Component, type ReactNode} from 'react';
import {Message} from './Message';

type Props = {
  children: ReactNode;
  /** Stands there instead. Without it the place says so, and offers another try. */
  instead?: ReactNode;
  /** Hears of it. */
  onFail?: () => void;
};

/** Keeps a mishap in one place from taking the whole app down. */
export class Mishap extends Component<Props, {failed: boolean}> {
  state = {failed: false};
  static getDerivedStateFromError = () => ({failed: true});
  componentDidCatch() {
    this.props.onFail?.();
  }
  render() {
    const {children, instead} = this.props;
    if (!this.state.failed) return children;
    return instead === undefined ? (
      <Message text="দুঃখিত, এই পেজটি দেখানো যাচ্ছে না।" retry={() => this.setState({failed: false})} />
    ) : (
      instead
    );
  }
}
