const reacted = {id: 123, react: '1002#love,1001#like'};

export const feeds = {
  CommentsScreen: {viewid: 71},
  CommentsBuySaleScreen: {viewid: 223},
  CommentsOnDemandScreen: {viewid: 323},
  PostView: {viewid: 71},
  ViewBuySale: {viewid: 223},
  ViewOnDemand: {viewid: 323},
  ReactScreen: {item: reacted},
  ReactBuySaleScreen: {item: reacted},
  ReactOnDemandScreen: {item: reacted},
  OndemandProductSelect: {postid: 323, reciverid: 1001},
  OndemandProductSelectList: {item: {id: 1, name: 'Cotton Three Piece 1', code: 'KS-10001', img1: 'sharee-1.jpg', stock: 30}},
} satisfies Partial<ReactNavigation.RootParamList>;
